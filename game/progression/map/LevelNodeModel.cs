using System.Numerics;
using Engine;
using Tiles.ChapterManagement;

namespace Tiles;

/// <summary>One level on the map.</summary>
public sealed class LevelNodeModel(int level)
{
    public event Action<LevelNodeStates>? StateChanged;
    public event Action<bool>? HasRewardChanged;
    public event Action<bool>? HasPhotoChanged;
    public event Action<float>? OnProgress01Changed;

    public int Level => level;

    public LevelNodeStates State
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            StateChanged?.Invoke(value);
        }
    }

    /// <summary>A chest lies beside the level.</summary>
    public bool HasReward
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            HasRewardChanged?.Invoke(value);
        }
    }

    /// <summary>The photo of the chapter lies beside the level.</summary>
    public bool HasPhoto
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            HasPhotoChanged?.Invoke(value);
        }
    }

    /// <summary>How much of the way from the level before is filled.</summary>
    public float LineProgress01
    {
        get;
        set
        {
            if (Numbers.Near(field, value)) return;
            field = value;
            OnProgress01Changed?.Invoke(value);
        }
    }

    /// <summary>True while a change of the state is told that the player should see.</summary>
    public bool AttractAttention { get; private set; }

    public Vector3 Position { get; init; }

    /// <summary>How far to the right the next level lies.</summary>
    public float WayAhead { get; init; }

    /// <summary>From the level to the middle of its segment.</summary>
    public Vector3 OffsetFromCenter { get; init; }

    /// <summary>The place on the segment's path, 0 to 1.</summary>
    public float Offset { get; init; }

    /// <summary>How far along the path the level before lies: a negative number, or 0 for the first level.</summary>
    public float OffsetDelta { get; init; }

    public bool IsStartOfChapter { get; init; }

    public bool IsEndOfChapter { get; init; }

    /// <summary>Null after the last chapter.</summary>
    public TileGameChapterConfig? Chapter { get; init; }

    public ChapterLevelConfig? ChapterLevelConfig { get; init; }

    /// <summary>The player has not reached this chapter yet.</summary>
    public bool IsChapterLocked { get; set; }

    public void SetState(LevelNodeStates state, bool attractAttention)
    {
        AttractAttention = attractAttention;
        try
        {
            State = state;
        }
        finally
        {
            AttractAttention = false;
        }
    }
}
