using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>One tab of the <see cref="DebugInfoScreen"/>.</summary>
public interface IDebugViewModel
{
    DebugViewTabOrder TabOrder { get; }

    /// <summary>Only testers see it, not every player who finds the screen.</summary>
    bool IsOnlyDebugMode { get; }

    string TabName { get; }

    /// <summary>Whether there is anything to show right now.</summary>
    bool ShouldShow { get; }

    /// <summary>New lines with the values of this moment.</summary>
    IReadOnlyList<IElementModel> GetView();
}
