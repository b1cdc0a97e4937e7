/*
 * Covers the screen with 22 photos that fly to random places on a heap. Show has Scatter choose
 * where each photo starts, lands and how it looks, and only then triggers the animator. The
 * animator writes Factor, from which OnLateFrame works out the state of each photo anew, so
 * opening is the same flight backwards. Apart from this, OnStarted paints the sprites ahead of
 * their first use.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A heap of photos that fly in from outside the screen.</summary>
public sealed class PolaroidTransitionView : TransitionView
{
    const int PhotosCount = 22;
    /// <summary>
    /// The spread between photos: the larger it is, the later those without a head start set off.
    /// </summary>
    const float Falloff = 0.7f;
    const float InitialRandomPosRange = 0.5f;
    const float BaseScreenPadding = 80;
    const float SizeBasedPadding = 0.8f;
    const float MandatoryPointDampen = 0.03f;
    const float RotationOffset = 90;
    const float FullModifierAt = 800;

    /// <summary>Leaves the start to the first screen.</summary>
    const double SecondsBeforePainting = 1;

    static readonly (float Min, float Max) PolaroidSize = (620, 820);
    static readonly (float Min, float Max) PolaroidRotation = (-16, 16);
    static readonly Curve ScaleCurve = new(new(0, 0.6f, 0, 1.2f), new(1, 1));
    static readonly Curve RotationCurve = Curve.Smooth(0, 1, 1);
    static readonly Gradient DepthTint = new(new(0, Color.White), new(1, Color.Parse("#B9B2CC")));
    static readonly Gradient FadeIn = new(new(0, Color.Clear), new(0.15f, Color.White));

    static readonly Sprite[] Places = [.. BuiltInThemes.All.FallbackThemeAssets.Select(theme => theme.ThumbnailSprite!)];

    /// <summary>Photos on these points leave no gap between them.</summary>
    static readonly Vector2[] MandatoryPoints =
    [
        .. from y in new[] { -800, -400, 0, 400, 800 } from x in new[] { -360, 0, 360 } select new Vector2(x, y),
    ];

    /// <summary>
    /// The photos are made first, since the heap takes its children from the list.
    /// </summary>
    public static readonly Template<PolaroidTransitionView> Template = new(view =>
    {
        for (var i = 0; i < PhotosCount; i++)
        {
            var picture = new Image { Fit = ImageFit.Stretch };
            view.polaroids.Add(new(new("Photo") { Components = [new PhotoPaper()], Children = [Window(picture)] }, picture));
        }

        return new("Photos")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [view, new Animator(TransitionGraph.Of<PolaroidTransitionView>((photos, factor) => photos.Factor = factor))],
            Children = [view.container = new("Heap") { Active = false, Box = { Anchors = Anchors.Fill }, Components = [view.curtain], Children = [.. view.polaroids.Select(group => group.Photo)] }],
        };
    });

    readonly Curtain curtain = new();
    readonly List<PhotoGroup> polaroids = [];
    readonly Random random = new(App.Current.Random.Next());
    SceneObject container = null!;

    public override void Show()
    {
        // Before the trigger, because the base advances the animator at once and the photos need
        // their new places by then.
        Scatter();
        base.Show();
    }

    protected override void OnStarted() => Run(PaintAhead);

    protected override void OnLateFrame()
    {
        container.Active = Factor > 0;
        // Set before the early return, so that it is not left closed at Factor 0. It opens while
        // the photos still cover the screen, so that what lies below can be drawn for the first
        // time unseen.
        curtain.IsClosed = Factor >= 1 && !IsAboutToOpen;
        if (!container.Active) return;
        // Goes from -0.7 to 1. At Factor 0.5 it is 0.15: a photo without a head start is then at
        // 0.15 of its way, one with 0.45 at 0.6.
        var start = (Falloff + 1) * Math.Clamp(Factor, 0, 1) - Falloff;
        foreach (var group in polaroids)
        {
            var time = Math.Clamp(start + group.PhotoIntervalModifier, 0, 1);
            var tint = group.Tint * FadeIn.At(time);
            foreach (var image in group.Photo.Below<Image>()) image.Color = tint;
            group.Set(
                ScaleCurve.At(ScaleCurve.At(time)),
                Vector2.Lerp(group.StartPosition, group.EndPosition, time),
                group.StartRotation + RotationCurve.At(time) * (group.EndRotation - group.StartRotation));
        }
    }

    static SceneObject Window(Image picture) => new("Window")
    {
        Box = { AnchorMin = PhotoPaper.Window.Min, AnchorMax = PhotoPaper.Window.Max },
        Components = [picture],
    };

    /// <summary>Or the first press of a play button would stall. No heap is sure to show all places.</summary>
    async Task PaintAhead(CancellationToken stop)
    {
        await Wait.Seconds(SecondsBeforePainting, stop);
        Art.Polaroid.PaintAhead();
        foreach (var place in Places) place.PaintAhead();
    }

    void Scatter()
    {
        var area = container.Box.Rect.Size;
        for (var i = 0; i < polaroids.Count; i++)
        {
            var group = polaroids[i];
            var end = new Vector2(random.Range(-1f, 1f), random.Range(-1f, 1f)) * area * InitialRandomPosRange;
            // The first 15 photos keep to the mandatory points and stray by only 3 percent of the
            // random offset; the other seven land anywhere on the area.
            if (i < MandatoryPoints.Length) end = MandatoryPoints[i] + end * MandatoryPointDampen;
            var size = random.Range(PolaroidSize.Min, PolaroidSize.Max);
            // The same 300 to 350 shape that PhotoPaper.Window is measured in, or the picture
            // would be distorted.
            group.Photo.Box.Size = new(size, size * 350 / 300);
            // Photos at the sides land first and those in the middle last: an end at x = 360 gives
            // 0.45, and from 800 on it is 1.
            group.PhotoIntervalModifier = MathF.Min(MathF.Abs(end.X) / FullModifierAt, 1);
            // Normalizing a vector of length zero would give NaN, so a photo that ends in the very
            // middle also starts there.
            var direction = end.Length() <= 1e-5f ? Vector2.Zero : Vector2.Normalize(end);
            group.EndPosition = end;
            // On an ellipse around the middle, in the direction of the end. On an area 1080 wide,
            // a photo of 700 flying straight sideways starts at 540 + 80 + 560 = 1180.
            group.StartPosition = (area / 2 + new Vector2(BaseScreenPadding + size * SizeBasedPadding)) * direction;
            group.EndRotation = random.Range(PolaroidRotation.Min, PolaroidRotation.Max);
            // The longer a photo has to wait, the more it turns: 90 degrees without a head start,
            // 49.5 with 0.45. The side it lands on decides the direction.
            group.StartRotation = group.EndRotation + RotationOffset * (1 - group.PhotoIntervalModifier) * (end.X < 0 ? -1 : 1);
            group.Picture.Sprite = Places[random.Next(Places.Length)];
        }

        // The photos nearest to the middle lie on top.
        polaroids.Sort((a, b) => a.EndPosition.Length().CompareTo(b.EndPosition.Length()));
        for (var i = 0; i < polaroids.Count; i++)
        {
            // Each photo in turn moves to the front of the child list and pushes the earlier ones
            // back, so the nearest, handled first, ends up last and is drawn on top. It also gets
            // the lightest tint.
            polaroids[i].Photo.Index = 0;
            polaroids[i].Tint = DepthTint.At((float)i / polaroids.Count);
        }
    }
}
