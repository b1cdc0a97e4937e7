/*
 * Parses a version text once, in the constructor, into three numbers and an optional pre-release,
 * and orders versions by them. CompareTo holds all the ordering rules; the operators and Equals go
 * through it, and GetHashCode has to agree with it. Callers that must tell a real 0.0.0 from an
 * unreadable text check IsValid first, as AppUpdatesFlow does.
 */
using Engine;

namespace Tiles;

/// <summary>A version such as "1.10.0" or "2.0.0-beta". A text that is none is reported and reads as 0.0.0.</summary>
public sealed class SemanticVersion : IComparable<SemanticVersion>, IEquatable<SemanticVersion>
{
    /// <summary>
    /// Shared by CompareTo and GetHashCode. If only one of them changed its comparer, versions that
    /// are equal could get different hashes and be lost in a dictionary or set.
    /// </summary>
    static readonly StringComparer PreReleaseComparer = StringComparer.InvariantCultureIgnoreCase;

    /// <summary>
    /// The text must not be null. "1.10.0-beta" becomes 1, 10, 0 and "beta", while "1.2" has only
    /// two numbers and leaves by the first error.
    /// </summary>
    public SemanticVersion(string text)
    {
        var parts = text.Split('-');
        var numbers = parts[0].Split('.');
        if (numbers.Length != 3)
        {
            Log.Error($"Can't create semantic version: {text} is not a semantic versioning string!");
            return;
        }

        if (!int.TryParse(numbers[0], out var major) || !int.TryParse(numbers[1], out var minor) || !int.TryParse(numbers[2], out var patch))
        {
            Log.Error($"Error parsing semantic version {text};");
            return;
        }

        (Major, Minor, Patch) = (major, minor, patch);
        PreRelease = parts.ElementAtOrDefault(1);
        // Reached only when all three numbers were read, so both early returns leave this false
        // and the numbers at 0.
        IsValid = true;
    }

    public bool IsValid { get; }

    public int Major { get; }

    public int Minor { get; }

    public int Patch { get; }

    public string? PreRelease { get; }

    public static bool operator <(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) < 0;

    public static bool operator >(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) > 0;

    public static bool operator <=(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) <= 0;

    public static bool operator >=(SemanticVersion a, SemanticVersion b) => a.CompareTo(b) >= 0;

    /// <summary>
    /// Accepts null on both sides, while the ordering operators above need a left operand that is
    /// not null.
    /// </summary>
    public static bool operator ==(SemanticVersion? a, SemanticVersion? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(SemanticVersion? a, SemanticVersion? b) => !(a == b);

    /// <summary>A release is later than its pre-releases.</summary>
    public int CompareTo(SemanticVersion? other)
    {
        if (other is null) return 1;
        // Compares as numbers, from left to right: 1.10.0 is later than 1.9.0 because 10 is
        // greater than 9. The pre-release counts only when all three are the same.
        var difference = (Major, Minor, Patch).CompareTo((other.Major, other.Minor, other.Patch));
        if (difference != 0) return difference;
        // True means that there is no pre-release. 2.0.0-beta against 2.0.0 gives (false, true)
        // and so -1.
        return (string.IsNullOrEmpty(PreRelease), string.IsNullOrEmpty(other.PreRelease)) switch
        {
            (true, true) => 0,
            (true, false) => 1,
            (false, true) => -1,
            _ => PreReleaseComparer.Compare(PreRelease, other.PreRelease),
        };
    }

    /// <summary>
    /// A null gives 1 in CompareTo and is therefore unequal. "1.0.0-beta" and "1.0.0-BETA" are
    /// equal.
    /// </summary>
    public bool Equals(SemanticVersion? other) => CompareTo(other) == 0;

    public override bool Equals(object? obj) => Equals(obj as SemanticVersion);

    public override int GetHashCode() => HashCode.Combine(Major, Minor, Patch, PreReleaseComparer.GetHashCode(PreRelease ?? ""));
}
