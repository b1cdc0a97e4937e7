using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Gives a label more or less room for longer texts.</summary>
public sealed class LabelSettingsChanger : Component
{
    /// <summary>By rising length.</summary>
    public required IReadOnlyList<StringLengthToSettingsLink> Settings { get; init; }

    /// <summary>The label beside it, when none is set.</summary>
    public Label Text
    {
        get => field ??= Object.Get<Label>() ?? throw new InvalidOperationException($"'{Object.Name}' has no label to change.");
        init;
    }

    protected override void OnEnabled()
    {
        Text.TextChanged += Apply;
        Apply();
    }

    protected override void OnDisabled() => Text.TextChanged -= Apply;

    void Apply()
    {
        var margins = Settings.LastOrDefault(link => link.LengthThreshold <= Text.Text.Length)?.TextMargins ?? default;
        if (Vector4.DistanceSquared(Vector(margins), Vector(Text.Margins)) < 1e-10f) return;
        Text.Margins = margins;
        Text.Rebuild();
    }

    static Vector4 Vector(Edges edges) => new(edges.Left, edges.Bottom, edges.Right, edges.Top);
}
