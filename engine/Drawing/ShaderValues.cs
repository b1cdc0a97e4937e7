using System.Numerics;

namespace Engine;

/// <summary>Named values for a shader.</summary>
public sealed class ShaderValues
{
    public bool Has(string name) => throw new NotImplementedException();

    public void Set(string name, float value) => throw new NotImplementedException();

    public void Set(string name, Color value) => throw new NotImplementedException();

    public void Set(string name, Vector4 value) => throw new NotImplementedException();

    public void Set(string name, Sprite? value) => throw new NotImplementedException();

    public void Set(string name, Texture? value) => throw new NotImplementedException();

    public float Float(string name) => throw new NotImplementedException();

    public Color Color(string name) => throw new NotImplementedException();

    public Vector4 Vector(string name) => throw new NotImplementedException();

    public Sprite? Sprite(string name) => throw new NotImplementedException();

    public Texture? Texture(string name) => throw new NotImplementedException();
}
