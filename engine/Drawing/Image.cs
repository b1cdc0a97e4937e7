namespace Engine;

public class Image : Visual
{
    public Sprite? Sprite { get; set; }

    /// <summary>Shown in place of the sprite while it is set.</summary>
    public Sprite? Override { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public FillKind FillKind { get; set; }

    public ImageFit Fit { get; set; }

    public void SetNaturalSize() => throw new NotImplementedException();

    protected internal override void Build(MeshBuilder mesh) => throw new NotImplementedException();
}
