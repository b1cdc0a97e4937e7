using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Some lines that belong together within the tab "Game Flow".</summary>
public interface IDebugSubviewModel
{
    DebugSubviewOrderInTab OrderInTab { get; }

    bool ShouldShow();

    IReadOnlyList<IElementModel> GetSubview();
}
