/*
 * Turns comma-separated integers back into positions. Each public method supplies a buffer as long
 * as the number of parts it expects, and TryRead fills it or logs an error.
 */
using System.Globalization;
using Engine;

namespace Tiles;

public static class StringExtensions
{
    /// <summary>Reads "x,y,z,w". Any other text is reported and gives zero.</summary>
    public static Vector4Int ToVector4IntFromShortString(this string? text)
    {
        Span<int> parts = stackalloc int[4];
        // A failed read can leave the buffer partly filled, so its contents are used only on
        // success.
        return TryRead(text, parts, nameof(Vector4Int)) ? new(parts[0], parts[1], parts[2], parts[3]) : default;
    }

    /// <summary>Reads "x,y,z". Any other text is reported and gives zero.</summary>
    public static Int3 ToVector3IntFromShortString(this string? text)
    {
        Span<int> parts = stackalloc int[3];
        return TryRead(text, parts, "Vector3Int") ? new(parts[0], parts[1], parts[2]) : default;
    }

    static bool TryRead(string? text, Span<int> parts, string typeName)
    {
        // Null becomes an empty array and fails the length check like any wrong count: "1,2,3" is
        // refused where four parts are expected.
        var texts = text?.Split(',') ?? [];
        var isRead = texts.Length == parts.Length;
        // Stops at the first part that is not an integer.
        for (var i = 0; isRead && i < parts.Length; i++)
            isRead = int.TryParse(texts[i], CultureInfo.InvariantCulture, out parts[i]);
        if (!isRead) Log.Error($"Can't parse string {text} to a {typeName}");
        return isRead;
    }
}
