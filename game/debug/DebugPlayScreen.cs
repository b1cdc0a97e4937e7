/*
 * Lets a tester enter a seed, which is kept in TileGameDebug and not in the screen. The template
 * creates the field, Inject then shows the stored seed, and each finished edit stores a new one.
 * Play only closes the screen, since the seed is stored by then. Inject must come before
 * OnScreenLoaded, which uses the events it brings.
 */
using System.Globalization;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks a tester how the next board is to be dealt. The same seed gives the same board.</summary>
public sealed class DebugPlayScreen : UIScreen<EmptyIntent>
{
    /// <summary>
    /// Lies outside the range that typed numbers are clamped to, so only an empty field can set it.
    /// </summary>
    const int NoSeed = -1;
    const int HighestSeed = 999;

    public static readonly Template<DebugPlayScreen> Template = new(screen =>
    {
        var (title, hint, play) = (Texts.Title(), Texts.Sentence(40), Texts.On(ButtonStyle.Green, 64));
        (title.Text, hint.Text, play.Text) = ("Debug Play", "Seed", "Play");
        screen.inputFieldSeed = new() { Kind = TextKind.Integer, Ended = screen.OnInputFieldSeedEditEnd, Label = Texts.Heading(64) };
        return PopupFrame.Build(screen, new(960, 620), PopupFrame.Title(null, title), null,
            new("Seed")
            {
                Box = { Anchors = Anchors.Top, Size = new(520, 140), Position = new(0, -160) },
                Components = [new Image { Sprite = Art.Inset }, screen.inputFieldSeed],
                Children = [screen.inputFieldSeed.Hint = Texts.Fill(hint), Texts.Fill(screen.inputFieldSeed.Label)],
            },
            Pieces.Button("Play", ButtonStyle.Green, new(480, 160), screen.OnClickPlay, Texts.Fill(play)).At(Anchors.Bottom, 0, 80));
    });

    TextField inputFieldSeed = null!;
    TileGameDebug tileGameDebug = null!;
    AppEvents appEvents = null!;

    public void Inject(TileGameDebug tileGameDebug, AppEvents appEvents)
    {
        (this.tileGameDebug, this.appEvents) = (tileGameDebug, appEvents);
        ShowSeed();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        appEvents.TryInvokeFirstScreenRendered();
    }

    void OnClickPlay() => Close();

    /// <summary>
    /// Numbers are pulled into range: "1500" becomes 999, and "-1" becomes 0, not NoSeed. Text that
    /// does not parse, or overflows an int, leaves the old seed, and ShowSeed then puts that back
    /// into the field.
    /// </summary>
    void OnInputFieldSeedEditEnd(string strValue)
    {
        if (string.IsNullOrEmpty(strValue)) tileGameDebug.Seed = NoSeed;
        else if (int.TryParse(strValue, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var seed)) tileGameDebug.Seed = Math.Clamp(seed, 0, HighestSeed);
        else Log.Error($"It's not possible to parse {strValue} to int");
        ShowSeed();
    }

    void ShowSeed() => inputFieldSeed.SetQuietly(tileGameDebug.Seed == NoSeed ? "" : tileGameDebug.Seed.ToString(CultureInfo.InvariantCulture));
}
