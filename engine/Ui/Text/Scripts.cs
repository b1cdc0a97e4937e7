using System.Text;

namespace Engine;

/// <summary>What a layout has to know of the world's scripts.</summary>
static class Scripts
{
    /// <summary>Hebrew, Arabic and their neighbours.</summary>
    public static bool IsRightToLeft(Rune rune) =>
        rune.Value is (>= 0x0590 and <= 0x08FF) or (>= 0xFB1D and <= 0xFDFF) or (>= 0xFE70 and <= 0xFEFC) or (>= 0x10800 and <= 0x10FFF);

    /// <summary>Has a direction of its own; signs, spaces and digits follow their neighbours.</summary>
    public static bool IsStrong(Rune rune) => Rune.IsLetter(rune) || IsRightToLeft(rune);

    /// <summary>Lines may end after each character: Chinese, Japanese.</summary>
    public static bool BreaksAnywhere(Rune rune) =>
        rune.Value is (>= 0x2E80 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF) or (>= 0x20000 and <= 0x3FFFF);
}
