/*
 * Draws a transition as two banks of clouds whose state follows from one number. The animator in
 * the template writes Factor, GetFactorWithRemap turns it into the covered share, and OnLateFrame
 * hides both banks at 0 or has Place set the scale and height of each cloud. The same share is
 * reported as Covered, so taps are blocked according to what is drawn.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Two banks of clouds that close in from above and below.</summary>
public sealed class CloudTransitionView : TransitionView
{
    const float Falloff = 0.35f;
    const float MinPos = 1.15f;
    const float MaxPos = 1.45f;
    const float BankHeight = 1100;

    static readonly Sprite Cloud = Sprite.Svg("art/scenery/cloud", 900, 390);
    static readonly Curve InfluenceCurve = new(new(0, 0.4f, 0, 1.4f), new(1, 1));

    public static readonly Template<CloudTransitionView> Template = new(view => new("Clouds")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [view, new Animator(TransitionGraph.Of<CloudTransitionView>((clouds, factor) => clouds.Factor = factor))],
        Children =
        [
            view.bottomContainer = Bank(Anchors.FillBottom, isTop: false),
            view.topContainer = Bank(Anchors.FillTop, isTop: true),
        ],
    });

    SceneObject topContainer = null!;
    SceneObject bottomContainer = null!;
    /// <summary>
    /// The covered share at Factor 0 (X) and at Factor 1 (Y). With (0, 0.5) the clouds come only
    /// half the way; an X above 0 keeps them visible even at Factor 0.
    /// </summary>
    Vector2 factorRemap = new(0, 1);
    /// <summary>
    /// How far the top bank (X) and the bottom bank (Y) travel: at 1 a bank arrives fully, at 0.5
    /// half its offset is left.
    /// </summary>
    Vector2 topBotFactor = Vector2.One;

    public float GetFactorWithRemap => factorRemap.X + (factorRemap.Y - factorRemap.X) * Math.Clamp(Factor, 0, 1);

    protected override float Covered => GetFactorWithRemap;

    public void SetTrigger(string name) => Animator.Trigger(name);

    public void SetRemap(Vector2 remap) => factorRemap = remap;

    public void SetTopBotFactors(Vector2 factors) => topBotFactor = factors;

    protected override void OnLateFrame()
    {
        var isVisible = GetFactorWithRemap > 0;
        topContainer.Active = bottomContainer.Active = isVisible;
        if (!isVisible) return;
        Place(topContainer, topBotFactor.X, isTop: true);
        Place(bottomContainer, topBotFactor.Y, isTop: false);
    }

    static SceneObject Bank(Anchors anchors, bool isTop)
    {
        // From the front, where both banks meet, to the outer edge: each row hides the flat side of the one before.
        const int Rows = 5;
        const int Columns = 3;
        var clouds = new List<SceneObject>();
        for (var row = Rows - 1; row >= 0; row--)
        {
            for (var column = 0; column < Columns; column++)
            {
                // Odd rows are shifted by half a column, so that their clouds cover the gaps of
                // the even rows: x is 0.08, 0.42, 0.75 in one and 0.25, 0.58, 0.92 in the other.
                var x = (column + (row % 2 == 0 ? 0.25f : 0.75f)) / Columns;
                var y = (row + 0.3f) / Rows;
                // Sizes vary in four fixed steps from 1 to 1.24, without chance: row 0, column 1
                // gives 3 % 4 = 3, so 1.24.
                var size = new Vector2(900, 390) * (1 + (row * 7 + column * 3) % 4 * 0.08f);
                clouds.Add(new("Cloud")
                {
                    Box = { Anchors = Anchors.MiddleAt(x, isTop ? 1 - y : y), Size = size },
                    Degrees = new(0, 0, isTop ? 180 : 0),
                    Components = [new Image { Sprite = Cloud, Color = Color.Mix(Color.White, Color.Parse("#DCEBF7"), row % 2 * 0.6f) }],
                });
            }
        }

        return new(isTop ? "Top" : "Bottom") { Active = false, Box = { Anchors = anchors, Size = new(0, BankHeight) }, Children = clouds };
    }

    /// <summary>A cloud grows as the front passes its height, while its whole bank slides in.</summary>
    void Place(SceneObject bank, float travel, bool isTop)
    {
        var remapped = GetFactorWithRemap;
        // Runs from -0.35 at share 0 to 1 at share 1, so that even the clouds at the outer edge
        // start small and those at the front end full.
        var threshold = (Falloff + 1) * Math.Clamp(remapped, 0, 1) - Falloff;
        var height = bank.Box.Rect.Height;
        var offset = (isTop ? height : -height) * (1 - travel * remapped);
        foreach (var cloud in bank.Children)
        {
            // Undoes the mirroring of the top bank: in both banks 0 is the outer edge and 1 the
            // front.
            var place = isTop ? 1 - cloud.Box.AnchorMax.Y : cloud.Box.AnchorMax.Y;
            var start = place - Falloff * travel;
            // With travel 1, a cloud at 0.5 grows while the threshold goes from 0.15 to 0.5; at
            // share 0.5 the threshold is 0.325 and the cloud halfway. Travel 0 makes place and
            // start equal, which would divide by zero.
            var local = place == start ? 0 : Math.Clamp((threshold - start) / (place - start), 0, 1);
            cloud.Scale = new(InfluenceCurve.At(local));
            // Clouds near the front are moved by a larger multiple of the offset, so the bank
            // spreads out while it is away and closes up as the offset reaches 0.
            cloud.Box.Position = cloud.Box.Position with { Y = offset * (MinPos + Math.Clamp(InfluenceCurve.At(place), 0, 1) * (MaxPos - MinPos)) };
        }
    }
}
