/*
 * Builds a popup with an event's bar on top, up to five of its goals as rows along a vertical
 * line, and a play button at the bottom. Build makes the frame with empty places for the bar and
 * the rows and keeps them in fields, which OnScreenLoaded then fills. If the facade has an event
 * to show, ShowGoals picks the goals, sets the height of the frame and calls AddLine once and
 * AddRow for each goal. The close, info and play buttons each log what was pressed and close the
 * popup before going on.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>All goals of an event along a line, the current one in the light.</summary>
public sealed class LiveOpsEventProgressionScreen : LiveOpsEventPopup<LiveOpsEventIntent>
{
    /// <summary>
    /// Distance between the centres of two rows. The height of the frame, the length of the line
    /// and the place of each node are worked out from it, so they change together.
    /// </summary>
    const float ElementHeight = 170;
    const float RowWidth = 686;
    const float LineX = -353;
    const float RowX = 73;
    const int MostRows = 5;
    /// <summary>
    /// Five rows of 170 on top of this make 1504, the height with which Build creates the frame.
    /// </summary>
    const float HeightWithoutRows = 654;
    const float RiseSeconds = 0.2f;
    const float FillSeconds = 0.5f;

    static readonly Sprite Info = Sprite.Svg("art/glyphs/info", 96, 96);
    static readonly Sprite CurrentCard = Sprite.Svg("art/parts/card-now", 120, 120, new(48));

    public static readonly Template<LiveOpsEventProgressionScreen> Template = new(Build);

    /// <summary>None in the sandbox.</summary>
    [Service(IsOptional = true)] readonly MapGame? mapGame = null;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly IRecords records = null!;
    [Service] readonly RewardProcessor rewardProcessor = null!;
    [Service] readonly LiveOpsEventProgressBarFactory progressBarFactory = null!;
    /// <summary>
    /// Set by Build, so it can be used from OnScreenLoaded on.
    /// </summary>
    PopupFrame frame = null!;
    SceneObject barPlace = null!, rows = null!, play = null!;

    public static SceneObject Build(LiveOpsEventProgressionScreen screen)
    {
        screen.play = Pieces.PlayButton(new(560, 166), "2.02/home/play_level_n", screen.PlayButtonPressed);
        var tree = PopupFrame.Build(
            screen, new(960, 1504), PopupFrame.Title(null, screen.Title), screen.CloseButtonPressed,
            screen.barPlace = new("Bar") { Box = { Anchors = Anchors.Top, Size = new(820, 170), Position = new(0, -120) } },
            screen.rows = new("Rows") { Box = { Anchors = Anchors.Top, Size = new(900, 0), Position = new(0, -330) } },
            screen.play.At(Anchors.Bottom, 0, 92));
        screen.frame = tree.Get<PopupFrame>()!;
        // Hangs on the parent of the bar's place, which exists only once PopupFrame.Build has put
        // that place into the tree, so this has to come after it.
        screen.barPlace.Parent!.Add(Pieces.RoundButton("Info", ButtonStyle.Sea, 112, Info, screen.InfoButtonPressed).At(Anchors.MiddleAt(0, 1), 38, -36));
        return tree;
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        // The label was built with a text key alone; the number of the level goes in here as its
        // parameter.
        play.Below<LocalisedLabel>().First().Set("Param0", $"{records.MaxMapLevelUnlocked}");
        play.Get<ButtonVisuals>()!.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(records.MaxMapLevelUnlocked));
        progressBarFactory.CreateForPopup(Facade, barPlace);
        Facade.Analytics.LogProgressionScreenShown();
        if (Facade.ShownEvent is { } shown) ShowGoals(shown);
        else frame.Height = HeightWithoutRows;
    }

    /// <summary>Of a long event those around the current goal.</summary>
    void ShowGoals(LiveOpsEventModel shown)
    {
        // A short event shows all its goals, which also keeps the upper bound of the clamp below
        // from going under zero.
        var count = Math.Min(shown.Goals.Count, MostRows);
        // Two goals before the current one are shown where possible, and the window stops at both
        // ends. Of 12 goals with index 7 active it starts at 5 and shows 5 to 9; with index 0
        // active it starts at 0, with index 11 at 7.
        var first = Math.Clamp(shown.ActiveGoalIndex - MostRows / 2, 0, shown.Goals.Count - count);
        frame.Height = HeightWithoutRows + count * ElementHeight;
        // The line counts in rows on the screen, so the active index is made relative to the first
        // goal shown: 7 - 5 puts the light on row 2.
        AddLine(count, shown.ActiveGoalIndex - first);
        for (var i = 0; i < count; i++) AddRow(shown, first + i, i);
    }

    /// <summary>
    /// Lays a track from the centre of the first node to that of the last, and over it a fill that
    /// grows to the current node. Called before the rows, so that the nodes are added after the
    /// line.
    /// </summary>
    void AddLine(int count, int current)
    {
        // Five nodes have four gaps between them, which makes 680.
        var length = (count - 1) * ElementHeight;
        rows.Add(Line("Line", Art.BarTrack, length));
        var filled = Line("Filled", Look.BarFill, 0);
        rows.Add(filled);
        // Only the length changes, from 0 to the centre of the current node: 340 for row 2. The
        // thickness of 44 has to match that of the track.
        Tween.To(filled, () => filled.Box.Size, size => filled.Box.Size = size, new Vector2(current * ElementHeight, 44), FillSeconds).Delay(0.3f).Ease(Ease.OutCubic);

        // The bar is turned by -90 degrees about its left end, which sits on the centre of the
        // first node. Its width therefore runs down the screen, and a longer size reaches further
        // down without moving the start.
        static SceneObject Line(string name, Sprite sprite, float length) => new(name)
        {
            Degrees = new(0, 0, -90),
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Pivot = new(0, 0.5f), Size = new(length, 44), Position = new(LineX, -ElementHeight / 2) },
            Components = [new Image { Sprite = sprite }],
        };
    }

    /// <summary>
    /// The index finds the goal in the event and gives its number; the row only gives the place on
    /// the screen and the delay of the animation.
    /// </summary>
    void AddRow(LiveOpsEventModel shown, int index, int row)
    {
        var goal = shown.Goals[index];
        // Below zero the goal is behind the player, zero is the current one, above zero it is
        // still to come. Look, count, size and check mark all follow from this.
        var distance = index - shown.ActiveGoalIndex;
        var (ground, color, state) = distance switch
        {
            < 0 => (Art.Inset, Color.White, LevelNodeStates.Default),
            0 => (CurrentCard, Color.White, LevelNodeStates.Current),
            1 => (Art.Card, Color.White, LevelNodeStates.Locked),
            _ => (Art.Card, Color.Parse("#E2E0F2"), LevelNodeStates.Locked),
        };
        // Only the current goal shows its own count. With a target of 20, a passed goal reads
        // 20/20 and a later one 0/20.
        var collected = distance < 0 ? goal.Target : distance == 0 ? goal.Collected : 0;
        var (node, number) = (new Image { Fit = ImageFit.KeepRatio }, Texts.Value(52));
        LevelNodeLook.Of(state, isHard: false).Dress(node, number);
        number.Text = Digits(index + 1);
        var target = Texts.Heading(distance == 0 ? 56 : 50);
        target.Text = $"{Digits(collected)}/{Digits(goal.Target)}";
        // Row 0 lies at -85, where the line starts, row 1 at -255, so each node sits on the line.
        var y = -ElementHeight / 2 - row * ElementHeight;
        rows.Add(new("Node")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Size = new(distance == 0 ? 132 : 112), Position = new(LineX, y) },
            Components = [node],
            Children = [Texts.Place(number, null, Anchors.MiddleAt(0.5f, 0.5f), new(80, 60), new(0, 8))],
        });
        var fade = new UiGroup { Alpha = 0 };
        // Starts 40 below its place and unseen; the two animations at the end bring it up and in.
        var card = new SceneObject("Goal")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Size = new(RowWidth, distance == 0 ? 164 : 146), Position = new(RowX, y - 40) },
            Components = [new Image { Sprite = ground, Color = color }, fade],
            Children =
            [
                Pieces.Picture(Look.Icon, 84, position: new(-260, 4)),
                Texts.Place(target, null, Anchors.MiddleAt(0.5f, 0.5f), new(230, 70), new(-90, 4)),
                .. Prize(goal),
            ],
        };
        if (distance < 0) card.Add(Pieces.RoundButton("Done", ButtonStyle.Green, 62, Art.Check).At(Anchors.MiddleAt(1, 1), -20, -14));
        rows.Add(card);
        // Each row starts 0.05 seconds after the one above, so the fifth begins at 0.2 and stands
        // at 0.4 seconds. The fade below needs the same delay to stay in step.
        card.Box.MoveTo(new(RowX, y), RiseSeconds).Delay(row * 0.05f).Ease(Ease.OutCubic);
        // Passed goals stay slightly see-through, which sets them back behind the current and
        // later ones.
        fade.FadeTo(distance < 0 ? 0.75f : 1, RiseSeconds).Delay(row * 0.05f);
    }

    /// <summary>
    /// Gives the children for the prize of a card: none if the goal has no prize to show, the
    /// picture alone if its count is 0, otherwise picture and number. The picture moves left from
    /// 210 to 160 to make room for the number.
    /// </summary>
    IEnumerable<SceneObject> Prize(LiveOpsGoalModel goal)
    {
        if (EventPrize.Of(goal, rewardProcessor) is not var (picture, count)) yield break;
        yield return Pieces.Picture(picture, 104, position: new(count == 0 ? 210 : 160, 4));
        if (count == 0) yield break;
        var amount = Texts.Heading(50);
        amount.Text = Digits(count);
        yield return Texts.Place(amount, null, Anchors.MiddleAt(0.5f, 0.5f), new(110, 70), new(272, 4));
    }

    /// <summary>
    /// The invariant culture keeps the digits the same whatever the language of the device, and
    /// without group separators.
    /// </summary>
    static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    void CloseButtonPressed()
    {
        Facade.Analytics.LogProgressionScreenInteraction(playButtonWasPressed: false);
        Close();
    }

    /// <summary>
    /// The popup closes first, so that the intro does not open on top of it.
    /// </summary>
    void InfoButtonPressed()
    {
        Facade.Analytics.LogProgressionScreenInfoInteraction();
        Close();
        Facade.ShowIntro();
    }

    void PlayButtonPressed()
    {
        Facade.Analytics.LogProgressionScreenInteraction(playButtonWasPressed: true);
        Close();
        // Without a map game the button only closes the popup. The arguments are not evaluated
        // then either, which is why mapGame can be read inside them without a check.
        mapGame?.PlayNextNewLevel(Facade.Kind.ProgressionScreenName, mapGame.FlowAdPlacements.HomeToGame);
    }
}
