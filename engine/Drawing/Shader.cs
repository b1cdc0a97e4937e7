namespace Engine;

/// <summary>A fragment is GLSL with a function "vec4 shade()" that answers a premultiplied colour.</summary>
public sealed class Shader
{
    public Shader(string name, string fragment) => (Name, Fragment) = (name, fragment);

    public string Name { get; }

    public string Fragment { get; }

    /// <summary>Declares the shader's values.</summary>
    public ShaderValues Defaults { get; init; } = new();

    /// <summary>Up to eight floats and one picture that travel with the vertices, so that visuals which differ in them share a draw call.</summary>
    public IReadOnlyList<string> PerVertex { get; init; } = [];

    public static ShaderValues Global => throw new NotImplementedException();

    public static Shader? Find(string name) => throw new NotImplementedException();
}
