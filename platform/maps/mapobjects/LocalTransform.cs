using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>A place below a parent, rounded so that it stays the same when it is stored and read. The rotation is in degrees.</summary>
public readonly record struct LocalTransform
{
    const int Digits = 7;

    public LocalTransform(Vector3 position, Vector3 rotation, Vector3 scale) =>
        (Position, Rotation, Scale) = (Rounded(position), Rounded(rotation), Rounded(scale));

    public Vector3 Position { get; }

    public Vector3 Rotation { get; }

    public Vector3 Scale { get; }

    public static LocalTransform GetLocalTransform(SceneObject transform) =>
        new(transform.Position, transform.Degrees, transform.Scale);

    /// <summary>32 hexadecimal digits, the same in every run.</summary>
    public string GetHashString()
    {
        ReadOnlySpan<Vector3> parts = [Position, Rotation, Scale];
        return Convert.ToHexStringLower(MD5.HashData(MemoryMarshal.AsBytes(parts)));
    }

    static Vector3 Rounded(Vector3 v) => new(Rounded(v.X), Rounded(v.Y), Rounded(v.Z));

    static float Rounded(float value) => (float)Math.Round((double)value, Digits);
}
