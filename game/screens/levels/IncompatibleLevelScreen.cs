using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells that a level was made for a newer version of the game.</summary>
public sealed class IncompatibleLevelScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<IncompatibleLevelScreen> Template =
        new(screen => PopupFrame.BuildNotice(screen, "level_incompatible/title", new() { Term = "level_incompatible/text" }));
}
