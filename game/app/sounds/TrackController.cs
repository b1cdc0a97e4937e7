using Engine;

namespace Tiles;

/// <summary>Plays the music in layers.</summary>
public sealed class TrackController : Component
{
    /// <summary>0 to 1: how many of the layers are heard.</summary>
    public float Intensity { get; set; }
}
