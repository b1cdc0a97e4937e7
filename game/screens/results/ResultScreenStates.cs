namespace Tiles;

public enum ResultScreenStates
{
    Victory,

    /// <summary>The screen leaves by itself.</summary>
    VictoryWithoutButtons,
    Loss,
}
