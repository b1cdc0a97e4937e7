/*
 * Shows one kind of prize as a picture in a pocket with its count, and moves it in and out. The
 * template builds the tree and fills the fields that start as null. SetReward gives the view its
 * prize; the owner must then set position and scale before MoveToTopSlot, which takes them as its
 * goal. Afterwards the prize sinks back, fades as coins or flies to a button.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A pocket with one kind of prize and how many of it.</summary>
public sealed class ItemRewardView : Component
{
    const float PictureSize = 172;
    const float RiseSeconds = 0.35f;
    const float SinkSeconds = 0.25f;
    const float SecondsBetween = 0.1f;
    const float FlightSeconds = 0.6f;

    /// <summary>Of the picture on a power-up's button.</summary>
    const float SlotPictureSize = 136;

    public static readonly Template<ItemRewardView> Template = new(view =>
    {
        var label = view.textCount = Texts.Value(62);
        label.Outline = new(Inks.Leather);
        var badge = view.counterBadge = Pieces.Badge(view.counterBadgeLabel = Texts.Value(36), new(84, -84));
        badge.Active = false;
        return new("Item")
        {
            Box = { Size = Art.Pocket.Size },
            Components = [view, view.fade],
            Children =
            [
                new("Pocket")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [view.pocket, new Image { Sprite = Art.Pocket }],
                    Children = [Texts.Place(label, null, Anchors.Fill, new(-80, -290), new(0, -120))],
                },
                view.item = new("Picture") { Box = { Size = new(PictureSize), Position = new(0, 42) }, Components = [view.picture = new()], Children = [badge] },
            ],
        };
    });

    /// <summary>
    /// Starts clear, so the prize is unseen until MoveToTopSlot fades it in.
    /// </summary>
    readonly UiGroup fade = new() { Alpha = 0 };
    /// <summary>
    /// Covers the pocket and its count but not the picture, which is a sibling and so can fly on
    /// while the pocket fades.
    /// </summary>
    readonly UiGroup pocket = new();
    SceneObject item = null!;
    SceneObject counterBadge = null!;
    Image picture = null!;
    Label textCount = null!;
    Label counterBadgeLabel = null!;

    /// <summary>The id in the inventory.</summary>
    public string InventoryItem { get; private set; } = "";

    public SceneObject Picture => item;

    public void SetReward(ItemData reward)
    {
        InventoryItem = reward.Id!;
        picture.Sprite = Art.Item(reward.Id);
        textCount.Text = Texts.Number(reward.Count);
    }

    /// <summary>Rises out of a bag to its place.</summary>
    public void MoveToTopSlot(int index, Vector3 bag)
    {
        // Read before the next line overwrites both, since this is where the tweens must end.
        var (place, size) = (Object.Position, Object.Scale);
        (Object.Position, Object.Scale) = (bag, size * 0.3f);
        // Prizes follow one another: index 0 starts at once, index 3 after 0.3 seconds.
        var delay = index * SecondsBetween;
        Object.MoveLocalTo(place, RiseSeconds).Ease(Ease.OutBack).Delay(delay);
        Object.ScaleTo(size, RiseSeconds).Ease(Ease.OutBack).Delay(delay);
        fade.FadeTo(1, 0.1f).Delay(delay);
    }

    /// <summary>Sinks back into the bag.</summary>
    public void MoveToBottomSlot(int index, Vector3 bag)
    {
        var delay = index * SecondsBetween;
        Object.MoveLocalTo(bag, SinkSeconds).Ease(Ease.InBack).Delay(delay);
        Object.ScaleTo(Object.Scale * 0.3f, SinkSeconds).Ease(Ease.InBack).Delay(delay);
        // The fade takes the last 0.08 seconds of the sinking. For index 2 the move starts at 0.2,
        // the fade at 0.37, and both end at 0.45.
        fade.FadeTo(0, 0.08f).Delay(delay + SinkSeconds - 0.08f);
    }

    /// <summary>The coins are on their way: first the picture goes, then the empty pocket.</summary>
    public void HideAsCoin()
    {
        picture.FadeTo(0, 0.4f);
        // This delay equals the length of the picture's fade, so the two must change together.
        fade.FadeTo(0, 0.2f).Delay(0.4f);
        Object.ScaleTo(Object.Scale * 0.8f, 0.2f).Ease(Ease.InQuad).Delay(0.4f);
    }

    /// <summary>Leaves the pocket for the button of its power-up, and shows there how many the player will have.</summary>
    public async Task MoveToPowerupSlot(Vector3 slot, int finalBadgeValue, int index)
    {
        // The picture also takes on the scale of its parent, so that is divided out. 136 / 172 is
        // about 0.79; under a parent at 0.76 it becomes about 1.04, and the picture lands 136
        // wide.
        var pictureScale = SlotPictureSize / PictureSize / Object.Scale.X;
        await new Sequence()
            .Pause(index * 0.03f)
            .Then(pocket.FadeTo(0, 0.2f))
            .With(item.MoveTo(slot, FlightSeconds).Ease(Ease.InOutQuad))
            .With(item.ScaleTo(pictureScale, FlightSeconds).Ease(Ease.InOutQuad));
        // The badge appears only after the landing, and the task ends only after its pulse, so
        // whoever awaits it waits for both.
        counterBadgeLabel.Text = $"{finalBadgeValue}";
        counterBadge.Active = true;
        await new Sequence().Then(counterBadge.ScaleTo(1.45f, 0.2f).Ease(Ease.OutQuad)).Then(counterBadge.ScaleTo(1, 0.2f).Ease(Ease.InOutQuad));
    }
}
