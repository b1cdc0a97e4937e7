using System.Numerics;

namespace Engine;

/// <summary>
/// Text with the tags &lt;b&gt;, &lt;color=#RRGGBB&gt;, &lt;link="id"&gt; and &lt;mspace=0.6em&gt;.
/// </summary>
public sealed class Label : Visual, ILayoutSize
{
    public string Text { get; set; } = "";

    public Font Font { get; set; } = Font.ExtraBold;

    public float Size { get; set; } = 40;

    /// <summary>Lets the text shrink to fit.</summary>
    public float? MinSize { get; set; }

    public Outline? Outline { get; set; }

    public Anchors Align { get; set; } = Anchors.Center;

    public Edges Margins { get; set; }

    public bool Wraps { get; set; }

    public Action? TextChanged { get; set; }

    public Vector2 Min => throw new NotImplementedException();

    public Vector2 Preferred => throw new NotImplementedException();

    public Vector2 Flexible => Vector2.Zero;

    public string? LinkAt(Vector2 screen, Camera? camera) => throw new NotImplementedException();

    /// <summary>The characters of a text that the label's own font lacks.</summary>
    public string Missing(string text) => throw new NotImplementedException();

    public void Rebuild() => throw new NotImplementedException();

    protected internal override void Build(MeshBuilder mesh) => throw new NotImplementedException();
}
