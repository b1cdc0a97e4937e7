namespace Engine;

public sealed class Slider : Control
{
    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public float Value { get; set; }

    public Action<float>? Changed { get; set; }

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(float value) => throw new NotImplementedException();
}
