/*
 * Shows a tilted print with either a countdown to the next scrapbook or a lock on it. Create fills
 * the clock and locked fields while it builds the tree, and OnFrame switches between the two, so
 * the component has to be made through Create.
 */
using Engine;

namespace Tiles;

/// <summary>The place of the next scrapbook, with the time until it begins.</summary>
sealed class ComingScrapbook : Component
{
    static readonly Sprite Print = Sprite.Svg("art/parts/print", 200, 200, new(80));

    readonly Label time = Texts.Heading(64);
    [Service] readonly IDailyChallengeModel dailyChallengeModel = null!;
    [Service] readonly IDateTimeProvider dateTimeProvider = null!;
    SceneObject clock = null!, locked = null!;
    /// <summary>
    /// Starts at the smallest date, so the first frame already looks.
    /// </summary>
    DateTime nextLook;

    public static SceneObject Create(ComingScrapbook coming) => new("Coming")
    {
        Box = { Size = new(956, 700) },
        Components = [coming],
        Children =
        [
            new("Print")
            {
                Box = { Size = new(700, 520) },
                Degrees = new(0, 0, -3),
                Components = [new Image { Sprite = Print }],
                Children =
                [
                    new("Ground") { Box = { Anchors = Anchors.Fill, Size = new(-116) }, Components = [new Image { Color = Color.Parse("#E2E0F2") }] },
                    coming.locked = Pieces.Picture(Art.Lock, 150),
                    coming.clock = new("Clock")
                    {
                        Box = { Size = default },
                        Children = [Pieces.Picture(Art.Clock, 150, position: new(0, 70)), Texts.Place(coming.time, null, Anchors.Center, new(520, 90), new(0, -70))],
                    },
                    Pieces.Picture(Art.Tape, 60).At(Anchors.MiddleAt(0.5f, 1), 0, -44),
                ],
            },
            Texts.Place(Texts.Sentence(40), "daily_challenge/more_adventures_soon", Anchors.Bottom, new(760, 100), new(0, 0)),
        ],
    };

    protected override void OnFrame(float delta)
    {
        // Runs each frame but goes on only once a second, which is enough for a countdown and
        // spares the model and the text the rest.
        if (dateTimeProvider.CurrentDateTime < nextLook) return;
        nextLook = dateTimeProvider.CurrentDateTime.AddSeconds(1);
        // Null means that no start is known: the lock is shown and the time text is left alone.
        var start = dailyChallengeModel.NextScrapbookStart;
        (clock.Active, locked.Active) = (start != null, start == null);
        if (start != null) time.Text = TimeFormatHelper.FormatScrapbookTime(start.Value - dateTimeProvider.CurrentDateTime);
    }
}
