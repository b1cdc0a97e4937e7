namespace Engine;

/// <summary>The level goes from 0 to 1; -1 without a battery.</summary>
public readonly record struct Battery(float Level, BatteryStatus Status)
{
    public static readonly Battery None = new(-1, BatteryStatus.Unknown);
}
