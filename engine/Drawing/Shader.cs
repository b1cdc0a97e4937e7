namespace Engine;

/// <summary>
/// A fragment is GLSL with a function "vec4 shade()" that answers a premultiplied colour. It may use "uv", "uv2", "tint",
/// "world", each declared value by its name, and "art(name, uv)" for the colour of a picture. "picture" is the one that
/// the visual shows.
/// </summary>
public sealed class Shader(string name, string fragment)
{
    ShaderField[]? fields;

    public string Name => name;

    public string Fragment => fragment;

    /// <summary>Declares the shader's values.</summary>
    public ShaderValues Defaults { get; init; } = new();

    /// <summary>Up to eight floats and one picture that travel with the vertices, so that visuals which differ in them share a draw call.</summary>
    public IReadOnlyList<string> PerVertex { get; init; } = [];

    /// <summary>For all shaders that declare the value and whose visual and material do not set it.</summary>
    public static ShaderValues Global => Ambient.Get<Renderer>().Global;

    internal ShaderField[] Fields => fields ??= ShaderField.Of(this);
}
