namespace Halvark;

/// <summary>The kinds of feedback that players know from their phone.</summary>
public enum HapticType
{
    Selection,
    ImpactLight,
    ImpactMedium,
    ImpactHeavy,
    Success,
    Warning,
    Failure,
}
