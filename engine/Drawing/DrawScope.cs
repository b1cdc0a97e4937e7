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

    /// <summary>The alpha of the picture to which it belongs, if that fades as one; else 1.</summary>
    public float PictureAlpha { get; private set; }

    public bool IsMasked { get; private set; }

    public void Set(DrawScope? parent, float alpha, SceneObject? mask, bool fadesAsOne = false)
    {
        (this.parent, this.mask, isClipKnown) = (parent, mask, false);
        Alpha = alpha * (parent?.Alpha ?? 1);
        PictureAlpha = parent is { PictureAlpha: < 1 } ? parent.PictureAlpha : fadesAsOne ? MathF.Min(Alpha, 1) : 1;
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
