namespace Engine;

/// <summary>The fading of what fades as one. Two things that happen to fade alike remain two, hence the number.</summary>
readonly record struct CommonFade(int Number, float Alpha)
{
    /// <summary>That of everything else.</summary>
    public static readonly CommonFade None = new(0, 1);
}
