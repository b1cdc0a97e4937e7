using Engine;

namespace Halvark;

/// <summary>A sound, and how it gets on with others of its group.</summary>
public sealed record SoundEffect(Sound AudioClip, MixerGroup MixerGroup)
{
    public enum Behaviour
    {
        Interrupt,
        Overlap,
        DoNotPlay,
    }

    /// <summary>Each play is higher or lower by up to this part.</summary>
    public float PitchVariation
    {
        get;
        init => field = Math.Clamp(value, 0, 1);
    }

    /// <summary>Effects without a group take no notice of others.</summary>
    public string GroupId { get; init; } = "";

    public int PriorityInGroup { get; init; }

    /// <summary>What to do when the group already plays something that is not more important.</summary>
    public Behaviour BehaviourOnPriorityCollision { get; init; }

    public string Name => AudioClip.Name;
}
