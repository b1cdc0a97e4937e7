using Engine;
using Halvark;

namespace Tiles;

/// <summary>Opens the links in the text beside it.</summary>
public sealed class ProcessTextLinkClicks : Component, IPressable
{
    public void PointerClick(PointerEvent e)
    {
        if (Object.Get<Label>()?.LinkAt(e.Position, e.Camera) is { } link) WebLink.Open(link);
    }
}
