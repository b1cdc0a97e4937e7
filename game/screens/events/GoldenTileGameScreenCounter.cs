/*
 * Counts the golden tiles collected in a game and shows the sum against the level's goal in a bar
 * at the top left. Build makes the bar inactive; Init shows it, publishes its icon as the place
 * for tiles to fly to and listens for their arrival. From then on each arrival goes through
 * OnCollected to Add, which raises the sum, rewrites the text and plays the Ring clip. OnDestroyed
 * takes back the subscription and the published icon.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Where the gold of collected tiles flies to during a game. Gone when the level has none.</summary>
public sealed class GoldenTileGameScreenCounter : Component
{
    /// <summary>Below the coins.</summary>
    static readonly Vector2 DefaultPosition = new(30, -142);
    static readonly Vector2 NoCoinsPosition = new(30, -38);

    const float RingSeconds = 0.35f;

    /// <summary>
    /// Both tracks begin and end at rest, scale 1 and angle 0, so a finished run leaves the icon as
    /// it was.
    /// </summary>
    static readonly Clip<GoldenTileGameScreenCounter> Ring = new("DoTileCollected", RingSeconds)
    {
        Tracks =
        [
            new((counter, scale) => counter.icon.Scale = new(scale), new Curve(new(0, 1), new(0.1f, 1.3f), new(RingSeconds, 1))),
            new((counter, degrees) => counter.icon.Degrees = new(0, 0, degrees), new Curve(new(0, 0), new(0.08f, 12), new(0.2f, -9), new(RingSeconds, 0))),
        ],
    };

    public static readonly Template<GoldenTileGameScreenCounter> Template = new(Build);

    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly GameEvents gameEvents = null!;
    [Service] readonly GoldenTileGameScreenCounterPositionProvider position = null!;
    [Service] readonly EconomyConfig economyConfig = null!;
    SceneObject icon = null!;
    Label text = null!;
    int collected;

    /// <summary>Out of the bundle of a theme.</summary>
    public LiveOpsEventLook? Theme { get; init; }

    public static SceneObject Build(GoldenTileGameScreenCounter counter) => new("Golden Tiles")
    {
        Active = false,
        Box = { Anchors = Anchors.TopLeft, Size = new(236, 84), Position = DefaultPosition },
        Components = [counter, new ClipPlayer(Ring), new Image { Sprite = Art.CoinBar }],
        Children =
        [
            counter.icon = Pieces.Picture((counter.Theme ?? LiveOpsEventKinds.GoldenTiles.Look).Icon, 104, position: new(-96, 4)),
            Texts.Place(counter.text = Texts.Heading(44), null, Anchors.Fill, new(-90, -16), new(36, 0)),
        ],
    };

    protected override void OnDestroyed()
    {
        // The services are null until they are injected, and a counter destroyed before that has
        // subscribed to nothing.
        if (gameEvents == null) return;
        gameEvents.TileAnimationCompleteMoveToGoldenTilesCounter -= OnCollected;
        // Another counter may have published its own icon since, and that one has to stay.
        if (position.CounterPosition == icon) position.CounterPosition = null;
    }

    /// <summary>To be called when the game has been dealt.</summary>
    public void Init()
    {
        // Without a game, a golden tiles state or an active config the object stays inactive, as
        // Build made it. Run this once per counter: a second run would subscribe again and count
        // each tile twice.
        if (gameModel.Game?.GameModeStates.GoldenTiles?.Config is not { IsActive: true }) return;
        Object.Active = true;
        Object.Box.Position = economyConfig.CoinsConfig.Enable ? DefaultPosition : NoCoinsPosition;
        position.CounterPosition = icon;
        gameEvents.TileAnimationCompleteMoveToGoldenTilesCounter += OnCollected;
        SetCounter();
    }

    void OnCollected() => Add(1);

    public void Add(int count)
    {
        collected += count;
        SetCounter();
        Object.Get<ClipPlayer>()!.Play(Ring.Name);
    }

    void SetCounter() =>
        text.Text = string.Create(CultureInfo.InvariantCulture, $"{collected}/{gameModel.Game?.GameModeStates.GoldenTiles?.Config.GoldenTilesCount}");
}
