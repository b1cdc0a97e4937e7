using Engine;

namespace Halvark.UI;

/// <summary>What is visible in one state, and how it appears and leaves.</summary>
public sealed record UIStateState(params SceneObject[] Objects)
{
    public Clip? InAnimation { get; init; }

    public Clip? OutAnimation { get; init; }
}
