namespace Engine;

/// <summary>A shader with values for all visuals that use it.</summary>
public sealed class Material(Shader shader)
{
    /// <summary>Shows the picture in the visual's colour.</summary>
    internal static readonly Material Plain = new(new("Plain", "vec4 shade() { return art(picture, uv) * tint; }"));

    public Shader Shader => shader;

    public ShaderValues Values { get; } = new() { Declared = shader.Defaults };
}
