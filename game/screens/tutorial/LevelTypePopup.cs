/*
 * Shows a message with a row of tiles and one button. The template makes the labels and hands them
 * to the base popup through its properties, and keeps the row. OnScreenLoading then fits the frame
 * to the current game's level type and fills the row from the intent.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Explains a special kind of level, with a picture of its tiles.</summary>
public sealed class LevelTypePopup : SimplePopup
{
    public static readonly Template<LevelTypePopup> Template = new(popup => PopupFrame.Build(
        popup, new(960, 860), PopupFrame.Title(null, popup.Title = Texts.Title(62)), null,
        new("Tiles") { Box = { Anchors = Anchors.Top, Size = new(600, 150), Position = new(0, -170) }, Scale = new(1.3f), Components = [popup.tiles = new() { Gap = new(18, 0) }] },
        Texts.Place(popup.Text = Texts.Sentence(42), null, Anchors.Top, new(760, 170), new(0, -390)),
        Pieces.Button("Yes", ButtonStyle.Green, new(560, 160), popup.YesButtonClicked, Texts.Fill(popup.YesButtonText = Texts.On(ButtonStyle.Green, 60))).At(Anchors.Bottom, 0, 100)));

    [Service] readonly IGameModel gameModel = null!;
    Row tiles = null!;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        var frame = Object.Get<PopupFrame>()!;
        // Without a game the level type is null: the ribbon is given null and the backdrop does
        // not leave its top clear.
        frame.UseRibbonOf(gameModel.Game?.LevelType);
        frame.Backdrop.LeavesTopClear = gameModel.Game?.LevelType == LevelType.Goals;
        // The screen must be opened with a LevelTypePopupIntent, or this cast throws.
        foreach (var (body, icon) in ((LevelTypePopupIntent)Intent).Tiles) tiles.Object.Add(TilePicture.Create(body, icon));
    }
}
