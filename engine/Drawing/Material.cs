namespace Engine;

public sealed class Material(Shader shader)
{
    public Shader Shader => shader;

    public ShaderValues Values { get; private init; } = new();

    public Material Copy() => throw new NotImplementedException();
}
