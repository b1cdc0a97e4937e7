using Engine;

namespace Halvark.UI;

/// <summary>Draws an image in two colours of its own, with a shader that many images share.</summary>
public sealed class TintableUiShaderSetter : Component
{
    const string DarkColorProperty = "_DarkColor";
    const string LightColorProperty = "_LightColor";

    public Image BodyImage { get; init; } = null!;

    public Shader ButtonShader { get; init; } = null!;

    public Color DarkColor { get; init; }

    public Color LightColor { get; init; }

    protected override void OnCreated()
    {
        BodyImage.Material = new(ButtonShader);
        BodyImage.Material.Values.Set(DarkColorProperty, DarkColor).Set(LightColorProperty, LightColor);
    }
}
