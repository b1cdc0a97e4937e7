namespace Tiles;

/// <summary>A help that is chosen before the game and changes the board right after the deal.</summary>
public interface IBooster : IAbility;
