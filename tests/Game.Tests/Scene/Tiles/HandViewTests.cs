/*
 * Tests the hand bar by itself, shown from its template on a bare `TestHost`. The tests cover
 * which slots carry an override graphic, where places past the last slot lie, and what stopping
 * the pulse and glow leaves behind.
 */
using Engine;

namespace Tiles.Tests;

public class HandViewTests
{
    [Fact]
    public void The_bar_keeps_its_ends_when_slots_come_and_go()
    {
        using var host = new TestHost();
        var hand = host.Show(HandViewUI.Template);
        Assert.Equal("x-----x", Ends());

        hand.SetSlotCount(5);
        hand.SetSlotCount(12);
        // Seven characters again: after requests for 5 and then 12, the bar has seven slots.
        Assert.Equal("x-----x", Ends());

        string Ends() => string.Concat(hand.Slots.Select(slot => slot.Graphic.Override == null ? '-' : 'x'));
    }

    [Fact]
    public void Places_beyond_the_last_slot_go_on_in_a_line()
    {
        using var host = new TestHost();
        var hand = host.Show(HandViewUI.Template);
        hand.ForcePositionSlots();

        // Index 6 is the last of seven slots, so place 8 must lie two steps beyond it.
        var step = hand.GetSlotPosition(1) - hand.GetSlotPosition(0);
        Assert.True(step.X > 0);
        Assert.Equal(hand.GetSlotPosition(6) + step * 2, hand.GetSlotPosition(8));
    }

    [Fact]
    public void A_stopped_bar_stands_still_at_once()
    {
        using var host = new TestHost();
        var hand = host.Show(HandViewUI.Template);
        hand.StartPulse();
        hand.StartGlow();
        host.Advance(0.3);
        Assert.True(hand.Object.Scale.X > 1);

        hand.StopAnimation();
        Assert.Equal(1, hand.Object.Scale.X);
        // The scale is back at 1 within the call, while the glow is checked only after another 0.1
        // s.
        host.Advance(0.1);
        Assert.All(hand.Slots, slot => Assert.Equal(0, slot.Glow.Alpha));
    }
}
