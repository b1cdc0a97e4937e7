namespace Tiles;

/// <summary>The layouts of the game screen.</summary>
public enum GameScreenStates
{
    Classic,
    Match4,
    Goals,
}
