namespace Tiles;

/// <summary>How a layer lies to the one that is being edited.</summary>
public enum LayerStates
{
    Active = 0,
    BelowActive = 1,
    AboveActive = 2,
    Inactive = 3,
}
