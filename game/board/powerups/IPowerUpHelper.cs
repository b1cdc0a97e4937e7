namespace Tiles;

/// <summary>Whether a game type allows power-ups.</summary>
public interface IPowerUpHelper
{
    bool Enabled { get; }
}
