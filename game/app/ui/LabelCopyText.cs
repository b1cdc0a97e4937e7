using Engine;

namespace Tiles;

/// <summary>Shows in one label what another one says.</summary>
public sealed class LabelCopyText : Component
{
    public required Label Text { get; init; }

    public required Label SourceText { get; init; }

    protected override void OnFrame(float delta) => Text.Text = SourceText.Text;
}
