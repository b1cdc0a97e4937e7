/*
 * Checks when tweens set their values and report their end, and that ease curves keep to their
 * range. The fixture gathers the values in one list and the completed ids in another, so a test
 * compares the whole history and also catches what comes twice or too late.
 */
using Halvark.Corvel.Parlo.Core.Tweening;

namespace Halvark.Tests;

public class TweenerTests
{
    readonly Tweener tweener = new();
    readonly List<float> values = [];
    readonly List<string> completed = [];

    public TweenerTests() => tweener.Complete += completed.Add;

    /// <summary>
    /// Six ticks of 0.25 make 1.5, past the end of each tween. Halfway, EaseOutExpo gives 1 - 2^-5
    /// = 0.96875, hence 9.6875. A duration of 0 or less gives the target alone.
    /// </summary>
    [Theory]
    [InlineData(1, EaseType.Linear, new[] { 2.5f, 5, 7.5f, 10 })]
    [InlineData(0.5f, EaseType.EaseOutExpo, new[] { 9.6875f, 10 })]
    [InlineData(0, EaseType.Linear, new[] { 10f })]
    [InlineData(-1, EaseType.Spring, new[] { 10f })]
    public void A_tween_ends_exactly_on_its_target_and_reports_it_once(float duration, EaseType ease, float[] expected)
    {
        tweener.Add("Zoom", duration, ease, 0, 10, values.Add);

        for (var i = 0; i < 6; i++) tweener.Tick(0.25f);

        Assert.Equal(expected, values);
        Assert.Equal(["Zoom"], completed);
    }

    [Fact]
    public void The_answer_to_an_ended_move_may_be_the_next_move()
    {
        tweener.Add("Move", 1, EaseType.Linear, 0, 1, _ => { });
        tweener.Add("Zoom", 2, EaseType.Linear, 0, 2, values.Add);
        tweener.Complete += id =>
        {
            // The fixture's listener was added first, so completed already holds this id: one
            // entry at the first Move, three at the second, which ends the chain.
            if (id != "Move" || completed.Count > 1) return;
            tweener.Remove("Move");
            tweener.Add("Move", 1, EaseType.Linear, 5, 6, values.Add);
        };

        tweener.Tick(1);
        // This 1 is from Zoom: the Move added during the tick does not advance until the next.
        Assert.Equal([1], values);
        tweener.Tick(1);
        Assert.Equal([1, 2, 6], values);
        Assert.Equal(["Move", "Zoom", "Move"], completed);
    }

    [Fact]
    public void A_skipped_tween_completes_once_and_a_removed_one_never()
    {
        tweener.Add("Move", 9, EaseType.Linear, 0, 3, values.Add);
        tweener.Add("Zoom", 9, EaseType.Linear, 0, 4, values.Add);
        tweener.Remove("Zoom");
        tweener.SkipToEnd("Move");
        for (var i = 0; i < 3; i++) tweener.Tick(1);

        // The target is set twice, although the end is reported once.
        Assert.Equal([3, 3], values);
        Assert.Equal(["Move"], completed);
    }

    [Fact]
    public void Every_ease_leads_from_start_to_end_and_holds_its_ends_beyond_them()
    {
        foreach (var ease in Enum.GetValues<EaseType>())
        {
            Assert.Equal(0, Easing.Ease(ease, 0), 0.001f);
            Assert.Equal(1, Easing.Ease(ease, 1), 0.001f);
            Assert.Equal(Easing.Ease(ease, 1), Easing.Ease(ease, 2));
            Assert.Equal(Easing.Ease(ease, 0), Easing.Ease(ease, -1));
        }
    }
}
