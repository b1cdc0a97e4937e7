/*
 * Keeps the tile count of an icon between 3 and 99 and marks it valid while it is a multiple of
 * three.
 */
namespace Tiles;

/// <summary>How many tiles of a level carry one icon.</summary>
public sealed class LevelTileIcon(int id)
{
    public const int MinTilesCount = 3;
    public const int MaxTilesCount = 99;

    public event Action<int>? OnCountChanged;
    public event Action<LevelTileIcon>? OnIsValidChanged;

    public int Id { get; } = id;

    public int Count
    {
        get;
        set
        {
            if (value == field) return;
            field = Math.Clamp(value, MinTilesCount, MaxTilesCount);
            // Listeners still see IsValid for the previous count here; GetIsValid already answers
            // for the new one.
            OnCountChanged?.Invoke(field);
            IsValid = GetIsValid();
        }
    } = MinTilesCount;

    public bool IsValid
    {
        get;
        private set
        {
            if (value == field) return;
            field = value;
            OnIsValidChanged?.Invoke(this);
        }
    } = true;

    public bool GetIsValid() => Count % 3 == 0;
}
