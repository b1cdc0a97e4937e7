/*
 * Tests a label that counts towards a new value, with a second label that shows the difference.
 * Show builds both on the lasting scene root and records clips and change calls in the fields; the
 * tests then set values and stop partway through the 0.2 second count.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class ValueLabelTests
{
    readonly Label difference = new();
    readonly List<string> clips = [];
    int changes;

    HalvarkValueLabel Show(TestHost host, float duration = 0.2f, bool isMonospaced = false)
    {
        Clip<SceneObject> Clip(string name) => new(name, 0.1f) { Calls = [new(0, _ => clips.Add(name))] };
        host.Frame(0);
        var label = new HalvarkValueLabel
        {
            Duration = duration,
            UseCommaSeparatorFormat = true,
            MonospaceFont = isMonospaced,
            MonospaceWidth = 0.6f,
            CommaSeparatorMonospaceWidth = 0.3f,
            OnValueChanged = () => changes++,
            NotificationLabel = new() { Label = difference, OffAnimation = Clip("off"), OpenAnimation = Clip("open"), CloseAnimation = Clip("close"), NegativeColour = Color.Black },
        };
        host.App.Scenes.Lasting.Root.Add(new("Value")
        {
            Components = [new Label(), label],
            Children = [new("Difference") { Components = [difference, label.NotificationLabel] }],
        });
        host.Frame(0.2);
        return label;
    }

    [Fact]
    public void A_label_counts_to_its_new_value_and_tells_the_difference()
    {
        using var host = new TestHost();
        var label = Show(host);
        label.SetValue(1234567, animate: false);
        // A value set without animation reaches the text at once and makes no change call.
        Assert.Equal(("1,234,567", 0), (label.Label.Text, changes));

        label.SetValue(1234557, animate: true);
        host.Frame(0.05);
        // A quarter of the count has passed: 10 x 0.25 = 2.5 off the start gives 1,234,564.5,
        // shown without the half.
        Assert.Equal("1,234,564", label.Label.Text);
        Assert.Equal(("-10", Color.Black), (difference.Text, difference.Color));
        label.SetValue(1234582, animate: true);
        // The notification is still open, so the differences add up: -10 + 25 = +15, measured from
        // 1,234,567.
        Assert.Equal("+15", difference.Text);
        host.Advance(0.4);
        Assert.Equal("1,234,582", label.Label.Text);
        Assert.Equal(["off", "open", "close"], clips.Distinct());
    }

    [Fact]
    public void A_value_that_is_set_at_once_ends_the_count_to_another()
    {
        using var host = new TestHost();
        var label = Show(host);
        label.SetValue(1000, animate: true);
        host.Frame(0.05);
        label.SetValue(5, animate: false);
        // A count that was still running would overwrite the 5 in this frame.
        host.Frame(0.05);
        Assert.Equal("5", label.Label.Text);
    }

    [Fact]
    public void A_count_that_is_cut_off_is_at_its_end_when_it_is_seen_again()
    {
        using var host = new TestHost();
        var label = Show(host, isMonospaced: true);
        label.SetValue(1234, animate: true);
        host.Frame(0.05);
        label.Object.Active = false;
        host.Advance(1);
        label.Object.Active = true;
        // No frame runs after the object is active again, so the text must already be final. The
        // comma gets its narrower width, and the digit width is restored after it.
        Assert.Equal("<mspace=0.6em>1<mspace=0.3em>,<mspace=0.6em>234", label.Label.Text);
    }
}
