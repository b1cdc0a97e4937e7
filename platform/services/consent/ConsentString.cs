using System.Buffers.Text;

namespace Halvark;

/// <summary>A consent string of the advertisers' framework, version 2: segments in base64, the first one with the purposes.</summary>
public static class ConsentString
{
    const int Version = 2;
    const int FirstPurposeBit = 152;
    const int PurposesCount = 24;

    /// <summary>To how many purposes the player agrees.</summary>
    public static int CountPurposesConsents(string? text)
    {
        var bits = Base64Url.DecodeFromChars((text ?? "").Split('.')[0]);
        if (bits.Length * 8 < FirstPurposeBit + PurposesCount || bits[0] >> 2 != Version) throw new FormatException("This is no consent string.");
        return Enumerable.Range(FirstPurposeBit, PurposesCount).Count(bit => (bits[bit / 8] >> (7 - bit % 8) & 1) == 1);
    }
}
