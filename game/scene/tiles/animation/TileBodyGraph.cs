using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>
/// The states of a tile's body. A movement counts as ended when its state is left, so each clip lasts exactly as
/// long as the movement that runs beside it.
/// </summary>
static class TileBodyGraph
{
    const float PressedScale = 1.1f;

    /// <summary>How dark a tile's shadow is.</summary>
    const float Shadow = 0.36f;

    /// <summary>Seconds until a matched tile has gone; then the scraps of its set fly.</summary>
    public const float Vanishing = 0.16f;

    /// <summary>Seconds of half a turn about the upright axis. Its edge passes quickest, or the whole board would flicker.</summary>
    const float HalfTurn = 0.15f;

    const float EdgeSpeed = MathF.PI / 2 / HalfTurn;

    public static StateGraph<TileViewBodyAnimator> For(TileAnimationsSettings settings)
    {
        var flight = settings.MoveDelay + settings.MoveDuration;
        var magic = settings.MagicMoveDelay + 1.05f * settings.MagicMoveDuration;
        var turned = settings.ShuffleInDelay + settings.ShuffleInDuration;
        var shuffle = turned + settings.ShuffleOutDelay + settings.ShuffleOutDuration;
        return new()
        {
            States =
            [
                State("Idle", 0,
                [
                    Scale(Curve.Constant(1)), Turn(Curve.Constant(1)), Lift(Curve.Constant(0)), Gather(Curve.Constant(0)),
                    Shade(Curve.Constant(Shadow)),
                ]),
                // Begins larger: the tile answers in the frame of the press.
                State("Pressed", 0.08f, [Scale(Curve.Smooth(1.04f, PressedScale, 0.08f))]),
                State("Released", 0.12f, [Scale(Curve.Smooth(PressedScale, 1, 0.12f))]),
                State("MoveToHand", flight,
                [
                    Scale(new(new(0, PressedScale), new(0.35f * flight, 1.15f), new(flight, 1))),
                    Lift(new(new(0, 0), new(0.4f * flight, 30), new(flight, 0))),
                ]),
                State("MagicMoveToHand", magic, [Scale(Curve.Constant(1))]),
                State("Undo", settings.UndoDelay + settings.UndoDuration, [Scale(Curve.Constant(1))]),
                // The picture changes while the tile is seen from its edge.
                State("Shuffle", shuffle,
                    [Turn(new(new(0, 1), new(turned - HalfTurn, 1), new(turned, 0.04f, -EdgeSpeed, EdgeSpeed), new(turned + HalfTurn, 1)))]),
                State("Teleported", 1.05f, [Scale(new(new(0, 1), new(0.15f, 0.92f), new(0.55f, 1.12f), new(1.05f, 1)))]),
                State("Matched", 0.4f,
                [
                    Scale(new(new(0, 1), new(0.4f * Vanishing, 1.1f), new(Vanishing, 0.3f), new(Vanishing + 0.01f, 0))),
                    Gather(new(new(0, 0), new(0.3f * Vanishing, -0.04f), new(Vanishing, 0.9f))),
                    Shade(Curve.Smooth(Shadow, 0, Vanishing)),
                ]),
            ],
            // Triggers come first: entering "Idle" switches the animator off, and a trigger of that step would be lost.
            Transitions =
            [
                new("MoveToHand") { On = "MoveToHand" },
                new("MagicMoveToHand") { On = "Magic" },
                new("Undo") { On = "Undo" },
                new("Shuffle") { On = "Shuffle" },
                new("Matched") { On = "Matched" },
                new("Teleported") { On = "Teleported" },
                new("Pressed") { From = "Idle", If = IsPressed },
                new("Pressed") { From = "Released", If = IsPressed },
                new("Released") { From = "Pressed", If = a => !IsPressed(a) },
            ],
        };
    }

    static bool IsPressed(Animator animator) => animator.Bool(TileAnimationHashes.IsPressedDownParameter);

    static State<TileViewBodyAnimator> State(
        string name, float length, Track<TileViewBodyAnimator>[] tracks) => new(name)
        {
            Clip = new(name, length) { Tracks = [.. tracks, InFront(name is "Pressed" or "Released")] },
            Next = name is "Idle" or "Pressed" ? null : "Idle",
            Watcher = () => new AnimatorStateBehaviour(),
        };

    static Track<TileViewBodyAnimator> Scale(Curve curve) => new((a, v) => a.Body.Scale = new(v), curve);

    /// <summary>A pressed tile grows over its neighbours, not under them.</summary>
    static Track<TileViewBodyAnimator> InFront(bool isInFront) => new((TileViewBodyAnimator a, bool on) => a.BodyOrder.Order = on ? 1 : 0, (0f, isInFront));

    static Track<TileViewBodyAnimator> Lift(Curve curve) => new((a, v) => a.Body.Position = a.Body.Position with { Y = v }, curve);

    static Track<TileViewBodyAnimator> Turn(Curve curve) => new((a, v) => a.Turn(v), curve);

    static Track<TileViewBodyAnimator> Shade(Curve curve) => new((a, v) => a.Shadow.Color = Color.White.WithAlpha(v), curve);

    static Track<TileViewBodyAnimator> Gather(Curve curve) => new((a, v) => a.Gather(v), curve);
}
