namespace Tiles;

public enum LiveOpsEventState
{
    None = 0,
    Started = 1,

    /// <summary>All goals are reached.</summary>
    Completed = 2,

    /// <summary>Its time is over.</summary>
    Ended = 3,
}
