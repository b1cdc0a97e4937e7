using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The tiles that a message is about, each with its body and what stands on it.</summary>
public sealed class LevelTypePopupIntent : SimplePopupIntent
{
    public required IReadOnlyList<(Sprite? Body, Sprite? Icon)> Tiles { get; init; }
}
