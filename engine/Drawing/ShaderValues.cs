/*
 * Holds values by name, both as the declaration of a shader and as the settings that override it.
 * Each Set wraps its argument in a ShaderValue and returns the same object, so calls can be
 * chained; the getters look here first and then in Declared.
 */
using System.Numerics;

namespace Engine;

/// <summary>Named values for a shader.</summary>
public sealed class ShaderValues
{
    readonly Dictionary<string, ShaderValue> values = [];

    /// <summary>The shader that declares the values; null: these are the declaration, or belong to none.</summary>
    internal ShaderValues? Declared { get; init; }

    /// <summary>
    /// A live view of the own values, without those of Declared.
    /// </summary>
    internal IReadOnlyDictionary<string, ShaderValue> All => values;

    public ShaderValues Set(string name, float value) => Set(name, new ShaderValue(1, new(value, 0, 0, 0)));

    public ShaderValues Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public ShaderValues Set(string name, Vector4 value) => Set(name, new ShaderValue(4, value));

    public ShaderValues Set(string name, Sprite? value) => Set(name, new ShaderValue(ShaderValue.IsPicture, default, value));

    public ShaderValues Set(string name, Texture? value) => Set(name, new ShaderValue(ShaderValue.IsPicture, default, value));

    public float Float(string name) => Get(name).Vector.X;

    public Color Color(string name)
    {
        var value = Vector(name);
        return new(value.X, value.Y, value.Z, value.W);
    }

    public Vector4 Vector(string name) => Get(name).Vector;

    /// <summary>
    /// Null also when the value is a Texture or no picture.
    /// </summary>
    public Sprite? Sprite(string name) => Get(name).Picture as Sprite;

    internal bool TryGet(string name, out ShaderValue value) => values.TryGetValue(name, out value);

    /// <summary>
    /// Replaces an earlier value even of another kind, with no check against Declared.
    /// </summary>
    ShaderValues Set(string name, ShaderValue value)
    {
        values[name] = value;
        return this;
    }

    /// <summary>
    /// An own null picture still hides the declared one, since the name is found. A name unknown to
    /// both reads as zeros and no picture.
    /// </summary>
    ShaderValue Get(string name) =>
        values.TryGetValue(name, out var own) ? own : Declared != null && Declared.TryGet(name, out var usual) ? usual : default;
}
