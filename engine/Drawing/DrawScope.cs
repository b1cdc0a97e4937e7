using System.Numerics;

namespace Engine;

/// <summary>What a part of the tree is faded by and cut at.</summary>
sealed class DrawScope
{
    static readonly Rect Everything = new(-1e6f, -1e6f, 2e6f, 2e6f);

    DrawScope? parent;
    SceneObject? mask;
    Camera? camera;
    Rect clip;
    bool isClipKnown;

    public float Alpha { get; private set; }

    /// <summary>Shared with all that fades as one with it.</summary>
    public CommonFade CommonFade { get; private set; }

    public bool IsMasked { get; private set; }

    /// <summary>What fades as one has a number of its own, above 0.</summary>
    public void Set(DrawScope? parent, float alpha, SceneObject? mask, int fadeNumber = 0)
    {
        (this.parent, this.mask, isClipKnown) = (parent, mask, false);
        Alpha = alpha * (parent?.Alpha ?? 1);
        CommonFade = parent?.CommonFade ?? CommonFade.None;
        if (CommonFade == CommonFade.None && fadeNumber > 0 && Alpha < 1) CommonFade = new(fadeNumber, Alpha);
        IsMasked = mask != null || parent is { IsMasked: true };
    }

    /// <summary>What the masks leave, in pixels of the view.</summary>
    public Rect ClipFor(Camera? camera)
    {
        if (isClipKnown && this.camera == camera) return clip;
        (this.camera, isClipKnown) = (camera, true);
        clip = parent?.ClipFor(camera) ?? Everything;
        if (mask != null) clip = Common(clip, Around(mask, camera));
        return clip;
    }

    static Rect Around(SceneObject mask, Camera? camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        mask.Box.WorldCorners(corners);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var point = camera?.ToScreen(corner) ?? new(corner.X, corner.Y);
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }

        return Rect.FromCorners(min, max);
    }

    static Rect Common(Rect a, Rect b)
    {
        var min = Vector2.Max(a.Min, b.Min);
        return Rect.FromCorners(min, Vector2.Max(min, Vector2.Min(a.Max, b.Max)));
    }
}
