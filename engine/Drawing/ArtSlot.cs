namespace Engine;

/// <summary>Tells a fragment where a picture lies: on a page of the atlas, in a texture of its own, or nowhere.</summary>
static class ArtSlot
{
    public const byte White = 255;

    /// <summary>The first texture unit for pictures apart from the atlas.</summary>
    public const byte FirstLarge = 240;

    /// <summary>The picture that the visual shows, the one that travels with the vertices, and six for the whole draw call.</summary>
    public const int LargeCount = 8;
}
