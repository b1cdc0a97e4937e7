/*
 * Shows a copy of a tile, lets a seed fall on it and swaps its icon at the impact. Setup paints
 * the copy with the present icon; a caller that wants another one sets NextIcon after Setup and
 * before the impact. PlayAnimation then runs DropSeed, which picks a side for the seed, fires the
 * trigger and waits for the state graph to go from Fall to Idle. The swap itself is made by the
 * Fall clip, which calls Hit.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Drops a seed onto a tile whose icon the transform booster changes, and shows the tile while it does.</summary>
public sealed class TileBoosterTransformFXController : BaseTileOverlay
{
    const string AnimStartTrigger = "Start";
    /// <summary>
    /// Shared by the tracks and the call of Fall, so that the seed vanishes, the tile is squashed
    /// and the icon is swapped together. It has to stay below 0.6, or the keys at Impact + 0.2 and
    /// Impact + 0.25 would no longer lie before those at 0.8 and 0.85. The squash keeps the tile's
    /// area: 0.8 high is 1 / 0.8 = 1.25 wide.
    /// </summary>
    const float Impact = 0.45f;

    /// <summary>
    /// Must match the name of the last state in Graph, or DropSeed would wait until it is stopped.
    /// </summary>
    static readonly int AnimIdleStateHash = NameHash.Of("Idle");

    static readonly Clip<TileBoosterTransformFXController> Rest = new("Rest", 0)
    {
        Tracks = [new((t, v) => t.Seed.Enabled = v, (0, false)), new((t, v) => t.Tile.Scale = new(v), Curve.Constant(1))],
    };

    /// <summary>The new icon grows out of the tile when the seed has hit it.</summary>
    static readonly Clip<TileBoosterTransformFXController> Fall = new("Fall", 0.9f)
    {
        Tracks =
        [
            new((t, v) => t.Seed.Enabled = v, (0, true), (Impact, false)),
            new((t, v) => t.Seed.Object.Position = new(v * 0.35f, v, 0), new(new(0, 620, 0, -400), new(Impact, 0, -2600))),
            new((t, v) => t.Tile.Scale = new(1 / v, v, 1), new(new(Impact, 1), new(Impact + 0.06f, 0.8f), new(Impact + 0.2f, 1.08f), new(0.8f, 1))),
            new((t, v) => t.IconRenderer.Object.Scale = new(v), new(new(0, 1), new(Impact, 1), new(Impact + 0.02f, 0), new(Impact + 0.25f, 1.1f), new(0.85f, 1))),
        ],
        Calls = [new(Impact, t => t.Hit())],
    };

    /// <summary>
    /// Off and Idle look the same but need different names: Idle tells that the fall is over, which
    /// Off must not.
    /// </summary>
    static readonly StateGraph<TileBoosterTransformFXController> Graph = new()
    {
        States = [new("Off") { Clip = Rest }, new("Fall") { Clip = Fall, Next = "Idle" }, new("Idle") { Clip = Rest }],
        Transitions = [new("Fall") { On = AnimStartTrigger }],
    };

    public static readonly Template<TileBoosterTransformFXController> Template = new(transform => new("TransformedTile")
    {
        Components = [transform, transform.Animator = new Animator(Graph) { RestartsWhenShown = true }],
        Children =
        [
            transform.Tile = new("Tile")
            {
                Children =
                [
                    new("Body")
                    {
                        Box = { Size = TileArt.UprightBodySize, Pivot = TileArt.FaceCenter },
                        Components = [transform.MainWrapperRenderer = new Image()],
                    },
                    new("Icon") { Box = { Size = TileArt.UprightIconSize }, Components = [transform.IconRenderer = new Image()] },
                ],
            },
            new("Sparks") { Components = [transform.Sparks = new Particles { Settings = TileBurst.Sparks }] },
            transform.SeedFallingRotationContainer = new("SeedRotation")
            {
                Children =
                [
                    transform.SeedRandomPositionContainer = new("SeedPosition")
                    {
                        Children =
                        [
                            new("Seed")
                            {
                                Box = { Size = new(96, 96) },
                                Components = [transform.Seed = new Image { Sprite = TileArt.Seed, Enabled = false }],
                            },
                        ],
                    },
                ],
            },
        ],
    });

    public SceneObject Tile = null!;
    public Image MainWrapperRenderer = null!;
    public Image IconRenderer = null!;
    public Image Seed = null!;
    public Particles Sparks = null!;
    public SceneObject SeedRandomPositionContainer = null!;
    public SceneObject SeedFallingRotationContainer = null!;
    public Animator Animator = null!;

    /// <summary>Replaces the icon when the seed hits the tile.</summary>
    public Sprite? NextIcon { get; set; }

    public void Setup(char tileType, Color color, Sprite? tileIcon)
    {
        var isKnown = TileType.IsType(tileType);
        ToggleVisible(isKnown);
        if (!isKnown) return;
        // A type without a body picture of its own keeps the one shown before.
        MainWrapperRenderer.Sprite = TileArt.BodyOf(tileType) ?? MainWrapperRenderer.Sprite;
        // Both get the present icon, so without a later NextIcon the impact changes nothing, and
        // no icon is left over from an earlier use.
        IconRenderer.Sprite = NextIcon = tileIcon;
        SetTileColor(color);
    }

    public void ToggleVisible(bool visible) => Object.Active = visible;

    public void SetTileColor(Color color) => MainWrapperRenderer.Color = IconRenderer.Color = color;

    /// <summary>Also ends when the overlay is given back before.</summary>
    public Task PlayAnimation()
    {
        if (!IsRunning) return Task.CompletedTask;
        // One source for each call, since its result can be set only once.
        var played = new TaskCompletionSource();
        Run(async stop =>
        {
            try
            {
                await DropSeed(stop);
            }
            finally
            {
                // Reached after a full fall, a stop and a failure alike, so whoever awaits the
                // task is released but cannot tell these apart.
                played.SetResult();
            }
        });
        return played.Task;
    }

    void Hit()
    {
        IconRenderer.Sprite = NextIcon;
        Sparks.Play();
    }

    /// <summary>Tiles begin a little apart and take their seeds from different sides.</summary>
    async Task DropSeed(CancellationToken stop)
    {
        var random = App.Current.Random;
        SeedFallingRotationContainer.WorldRotation = Numbers.Turn(new(0, random.Range(0f, 360f), 0));
        SeedRandomPositionContainer.Rotation = Numbers.Turn(new(0, random.Range(-90f, 90f), 0));
        // Set after both containers have turned, since it undoes their turns for the picture
        // alone. The path stays turned: the seed starts 620 up and 620 * 0.35 = 217 aside, and the
        // containers decide to which side that is.
        Seed.Object.WorldRotation = Quaternion.Identity;
        await Wait.Seconds(random.Range(0, 0.5f), stop);
        Animator.Trigger(AnimStartTrigger);
        await Wait.Until(() => Animator.Current().NameHash == AnimIdleStateHash, stop);
    }

    public sealed class Factory(Func<TileBoosterTransformFXController> create) : TileOverlayPool<TileBoosterTransformFXController>(create);
}
