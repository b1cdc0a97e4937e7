using System.Numerics;

namespace Engine;

/// <summary>A float, a vector or a picture.</summary>
readonly record struct ShaderValue(int Length, Vector4 Vector, object? Picture = null)
{
    /// <summary>The length of a picture.</summary>
    public const int IsPicture = 0;
}
