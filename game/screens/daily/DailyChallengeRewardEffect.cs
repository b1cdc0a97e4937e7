/*
 * Flies a prize from a won piece into the backpack and plays the backpack's own movements. The
 * constructor builds the scene objects and attaches this component to them. For a flight,
 * SetPathToSegment has to come first, since TriggerEffect runs along whatever path was set last.
 * The backpack's scale is shared by the hop, the completion and SetBackpackVisibility, so these
 * steps are meant to follow one another.
 */
using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>The backpack at a picture that still pays. Prizes for single pieces fly into it.</summary>
public sealed class DailyChallengeRewardEffect : Component
{
    /// <summary>
    /// The length of the handle at the start, the same for each piece because the direction is
    /// normalised before it is multiplied.
    /// </summary>
    const float OutHandleOffshootFactor = 250;
    const float FlightSeconds = 0.6f;
    const float ShowSeconds = 0.2f;
    const float HopSeconds = 0.35f;

    static readonly Vector3 StartHandleOffset = new(0, 70, 0);
    static readonly Sprite BackpackIcon = Sprite.Svg("art/icons/backpack", 160, 160);

    readonly UIFollowPathControlPoint startPoint = new();
    readonly UIFollowPath path;
    readonly SceneObject prize = Pieces.Picture(Art.Star, 84);
    readonly Label nextRewardText = Texts.Value(36);
    readonly SceneObject counterObject;
    readonly Particles trailParticles = new() { Settings = MapEffects.Sparks with { Rate = 40, Duration = FlightSeconds, ShapeSize = new(20), LeavesTrail = true } };
    readonly Particles startPointBurst = new() { Settings = MapEffects.Scraps with { Burst = 10, Maximum = 10, Speed = (200, 500), Lifetime = (0.5f, 0.9f) } };
    readonly Particles endPointBurst = new() { Settings = MapEffects.Sparks with { Rate = 0, Burst = 12, Maximum = 12, ShapeSize = new(70) } };

    /// <param name="photo">The size of the picture.</param>
    public DailyChallengeRewardEffect(Vector2 photo)
    {
        counterObject = new("Counter") { Box = { Size = new(112, 60) }, Components = [new Image { Sprite = Art.Badge }], Children = [Texts.Fill(nextRewardText)] };
        Backpack = Pieces.Picture(BackpackIcon, 150).At(Anchors.MiddleAt(1, 0), -46, 34);
        Backpack.Add(new SceneObject("Burst") { Box = { Size = default }, Components = [endPointBurst] });
        // Has the same anchor and offset (-46, 34) as the backpack, so that the flight ends on it.
        // Move both together.
        var endPoint = new UIFollowPathControlPoint();
        path = new() { ControlPoints = [startPoint, endPoint], Target = prize };
        prize.Active = false;
        prize.Add(trailParticles);
        _ = new SceneObject("Prizes")
        {
            Box = { Size = photo },
            Components = [this, path],
            Children =
            [
                Backpack, counterObject.At(Anchors.MiddleAt(1, 0), -46, -28),
                new("Start") { Box = { Size = default }, Components = [startPoint, startPointBurst] },
                new("End") { Box = { Anchors = Anchors.MiddleAt(1, 0), Size = default, Position = new(-46, 34) }, Components = [endPoint] },
                prize,
            ],
        };
    }

    public SceneObject Backpack { get; }

    public void ShowCounter(bool isShown) => counterObject.Active = isShown;

    public void SetNextRewardLabel(int rewarded, int total) => nextRewardText.Text = $"<color=#FFEB04>{rewarded}</color>/{total}";

    /// <summary>It vanishes at once, since the open one of the rewards comes out of its place.</summary>
    public void SetBackpackVisibility(bool isVisible)
    {
        // A tween still running would go on writing the scale after it is set to zero here, and
        // the backpack would come back.
        Tween.KillAll(Backpack);
        if (isVisible) Backpack.ScaleTo(1, ShowSeconds).Ease(Ease.OutBack);
        else Backpack.Scale = Vector3.Zero;
    }

    /// <summary>From the middle of a piece, first upwards.</summary>
    public void SetPathToSegment(SceneObject segment)
    {
        // The world position goes in first, because the next line reads the local position that
        // follows from it. With a local position of (300, 330) the way is (300, 400), its length
        // 500, and the handle becomes (150, 200). A way of almost no length gets a zero handle,
        // since normalising it would give NaN. The path is updated last, when both values stand.
        startPoint.Object.WorldPosition = segment.WorldPosition;
        var way = startPoint.Object.Position + StartHandleOffset;
        startPoint.SetOutHandle(way.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(way) * OutHandleOffshootFactor);
        path.UpdatePath();
    }

    /// <summary>Completes when the prize is in the backpack.</summary>
    public async Task TriggerEffect()
    {
        // The prize is seen during the flight alone. The time on the path goes back to 0 before
        // the tween reads it as its start, or a second flight would begin at the end. With 0.6 s
        // of flight and 0.35 s of hop, the task takes about 0.95 s, and the backpack is hidden
        // after it.
        prize.Active = true;
        startPointBurst.Play();
        trailParticles.Play();
        path.TargetTime = 0;
        await Tween.To(this, () => path.TargetTime, time => path.TargetTime = time, 1, FlightSeconds).Ease(Ease.InOutQuad);
        prize.Active = false;
        endPointBurst.Play();
        await TriggerBackpackCounterHop();
        SetBackpackVisibility(false);
    }

    /// <summary>
    /// Leaves the backpack at scale 0. SetBackpackVisibility(true) or another hop brings it back to
    /// 1.
    /// </summary>
    public async Task TriggerBackpackCompleted()
    {
        endPointBurst.Play();
        await Backpack.ScaleTo(0, ShowSeconds).Ease(Ease.InQuad);
    }

    public async Task TriggerBackpackCounterHop()
    {
        // Each half takes 0.175 s. The second one ends at exactly 1, so repeated hops do not make
        // the backpack grow.
        await Backpack.ScaleTo(1.25f, HopSeconds / 2).Ease(Ease.OutQuad);
        await Backpack.ScaleTo(1, HopSeconds / 2).Ease(Ease.OutBack);
    }
}
