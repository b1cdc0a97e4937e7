using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex as the drawing device reads it. Pictures are areas of the atlas' pages.</summary>
[StructLayout(LayoutKind.Sequential)]
struct GpuVertex
{
    /// <summary>In place of a page: plain white.</summary>
    public const byte NoPicture = 255;

    public Vector3 Position;
    public Vector2 Uv;
    public Vector2 Uv2;
    public uint Color;
    public ulong Picture;
    public ulong SecondPicture;
    public byte Page;
    public byte SecondPage;
    public byte Cover;
    public byte Unused;
    public Vector4 Values;
    public Vector4 MoreValues;
}
