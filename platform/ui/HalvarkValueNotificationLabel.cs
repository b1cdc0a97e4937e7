/*
 * Writes a signed, coloured difference on a label and plays a clip to show it. HalvarkValueLabel
 * calls ShowValue when a count starts or gets a new target, and HideValue when the count is over.
 */
using System.Globalization;
using Engine;

namespace Halvark.UI;

/// <summary>Pops up to tell by how much a value has changed.</summary>
public sealed class HalvarkValueNotificationLabel : Component
{
    ClipPlayer player = null!;

    public required Label Label { get; init; }

    public required Clip OffAnimation { get; init; }

    public required Clip OpenAnimation { get; init; }

    public Clip? CloseAnimation { get; init; }

    public Color PositiveColour { get; init; } = Color.White;

    public Color NegativeColour { get; init; } = Color.White;

    public void ShowValue(long delta)
    {
        // Zero leaves the earlier text and clip as they are.
        if (delta == 0) return;
        Label.Color = delta > 0 ? PositiveColour : NegativeColour;
        // Gives "+50" for 50 and "-3" for -3.
        Label.Text = delta.ToString("+0;-0", CultureInfo.InvariantCulture);
        Play(OpenAnimation);
    }

    public void HideValue()
    {
        if (CloseAnimation != null) Play(CloseAnimation);
    }

    protected override void OnCreated()
    {
        player = Object.Get<ClipPlayer>() ?? Object.Add(new ClipPlayer());
        Play(OffAnimation);
    }

    void Play(Clip clip)
    {
        // Clips join the player at their first use, and only once per name.
        if (!player.Has(clip.Name)) player.Add(clip);
        player.Play(clip.Name);
    }
}
