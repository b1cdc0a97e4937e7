/*
 * Shows an item's picture and amount, and the struck-out former amount if there is one. Two
 * factory methods build the scene object around the component, in a row or stacked, and return the
 * component; Show then fills in the numbers.
 */
using Engine;

namespace Tiles;

/// <summary>A small picture with a number, and before it the number that was there without the sale.</summary>
public sealed class ShopIconTextItem : Component
{
    Label textItem = null!;
    Label previousValue = null!;
    SceneObject oldPriceContainer = null!;

    /// <summary>Makes room for the old number.</summary>
    SceneObject? picture;

    /// <summary>Side by side, for a card with one kind of item.</summary>
    public static ShopIconTextItem CreateWide(Sprite icon)
    {
        var item = new ShopIconTextItem { textItem = Texts.Heading(50), previousValue = Texts.Heading(34) };
        item.previousValue.Color = Inks.SecondInk;
        // The new object needs no variable: the item is among its components, so callers reach it
        // through item.Object.
        _ = new SceneObject("Amount")
        {
            Box = { Anchors = Anchors.Center, Size = new(290, 60) },
            Components = [item, new Row { Gap = new(10, 0), SizesChildren = true, Align = Anchors.Center }],
            Children =
            [
                new("Icon") { Box = { Size = default }, Components = [new Image { Sprite = icon }, new LayoutSize { Preferred = new(44, 44) }] },
                item.oldPriceContainer = ShopSaleLineRotator.StrikeOut(item.previousValue),
                new("Text") { Box = { Size = default }, Components = [item.textItem] },
            ],
        };
        // Hidden until Show is given a former amount above 0.
        item.oldPriceContainer.Active = false;
        return item;
    }

    /// <summary>One over the other, for one of several kinds.</summary>
    public static ShopIconTextItem CreateTall(Sprite icon)
    {
        var item = new ShopIconTextItem { textItem = Texts.Heading(32), previousValue = Texts.Heading(28) };
        item.previousValue.Color = Inks.SecondInk;
        // The stacked form has fixed positions instead of a row, so the old number gets its own
        // place here and the picture has to give way to it.
        item.oldPriceContainer = ShopSaleLineRotator.StrikeOut(item.previousValue).At(Anchors.Bottom, 0, 55);
        item.oldPriceContainer.Add(new FitToContent { Width = true, Height = true });
        item.oldPriceContainer.Active = false;
        _ = new SceneObject("Amount")
        {
            Box = { Size = new(128, 148) },
            Components = [item, new Image { Sprite = Art.Card }],
            Children =
            [
                item.picture = Pieces.Picture(icon, 66, position: new(0, 21)),
                Texts.Place(item.textItem, null, Anchors.Bottom, new(90, 40), new(0, 20)),
                item.oldPriceContainer,
            ],
        };
        return item;
    }

    /// <summary>Without an amount there is no item.</summary>
    public void Show(int value, int previous = 0)
    {
        Object.Active = value > 0;
        textItem.Text = Texts.Number(value);
        // The default of 0 stands for no former amount.
        oldPriceContainer.Active = previous > 0;
        previousValue.Text = Texts.Number(previous);
        // Only the stacked form sets picture; in the other one the row makes the room. The picture
        // moves from 21 up to 39 and shrinks to 0.7, so 66 becomes 46.2.
        if (picture != null && previous > 0) (picture.Box.Position, picture.Scale) = (new(0, 39), new(0.7f));
    }
}
