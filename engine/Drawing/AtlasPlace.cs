namespace Engine;

/// <summary>Where a picture lies on a page of the atlas. The corner is that of its clear border.</summary>
readonly record struct AtlasPlace(AtlasPage? Page, int Version, Int2 Corner, ulong Area)
{
    /// <summary>All of a texture: left, bottom, right and top, whose rows go down.</summary>
    public const ulong Whole = 0x0000_FFFF_FFFF_0000;

    /// <summary>The page has not been emptied since.</summary>
    public bool IsValid => Page != null && Page.Version == Version;

    /// <summary>Four parts of the page's size, as 16 bits each.</summary>
    public static ulong AreaOf(int x, int y, int width, int height)
    {
        return Part(x) | Part(y + height) << 16 | Part(x + width) << 32 | Part(y) << 48;

        static ulong Part(int pixels) => Math.Min(ushort.MaxValue, (ulong)pixels * (65536 / Atlas.PageSize));
    }
}
