using Halvark.UI;

namespace Tiles;

/// <summary>How a notice is shown, and what its answer does.</summary>
public sealed record TileGameNoticeReaction(SimplePopupIntent Intent, Action<bool> HandleResult);
