/*
 * Stores a number and announces its changes, while the bounds and the optional check apply only to
 * text that comes in through SetValueFromString.
 */
using System.Globalization;
using Engine;

namespace Tiles;

/// <summary>One bounded number in the settings of a level.</summary>
public sealed class LevelDetail(int min, int max)
{
    public event Action<int>? ValueChanged;
    public event Action<bool>? IsValidChanged;

    public int Min { get; } = min;
    public int Max { get; } = max;
    public Predicate<int>? CheckIsValid { get; set; }

    public int Value
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            ValueChanged?.Invoke(value);
        }
    }

    public bool IsValid
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            IsValidChanged?.Invoke(value);
        }
    } = true;

    public void SetValueFromString(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var value))
        {
            // The raw number is stored first so that listeners hear of it even if clamping leads
            // back to the old value. With a maximum of 15 and a value of 15, "20" raises 20 and
            // then 15.
            Value = value;
            Value = Math.Clamp(value, Min, Max);
            IsValid = CheckIsValid?.Invoke(Value) ?? true;
        }
        else
        {
            Log.Error($"It's impossible to parse {text} to int");
            IsValid = false;
        }
    }
}
