/*
 * Joins a round button with an animator that makes it pulse on demand. SetAttractMode sets one
 * flag, and the graph moves between Rest and Notice by it. Whether the button can be pressed is
 * set apart from this and does not stop the pulse.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Leafs to the next or the previous scrapbook.</summary>
public sealed class ScrapbookHeaderArrow : Component
{
    /// <summary>
    /// Writes scale 1, so that an arrow leaving Notice in mid-pulse does not keep an odd size.
    /// </summary>
    static readonly Clip<ScrapbookHeaderArrow> Rest = new("Rest", 0) { Tracks = [new((arrow, scale) => arrow.Object.Scale = new(scale), Curve.Constant(1))] };

    /// <summary>
    /// The curve starts and ends at 1, so the loop repeats without a jump.
    /// </summary>
    static readonly Clip<ScrapbookHeaderArrow> Notice = new("Notice", 1.4f, loops: true)
    {
        IsCalm = true,
        Tracks = [new((arrow, scale) => arrow.Object.Scale = new(scale), new Curve(new(0, 1), new(0.2f, 1.14f), new(0.45f, 0.97f), new(0.7f, 1)))],
    };

    static readonly StateGraph<ScrapbookHeaderArrow> Graph = new()
    {
        States = [new("Rest") { Clip = Rest }, new("Notice") { Clip = Notice }],
        Transitions =
        [
            new("Notice") { From = "Rest", If = animator => animator.Bool("DoNoticeLoop") },
            new("Rest") { From = "Notice", If = animator => !animator.Bool("DoNoticeLoop") },
        ],
    };

    readonly Animator animator = new(Graph);
    readonly HalvarkButton button;

    public ScrapbookHeaderArrow(string name, Sprite glyph, Action clicked)
    {
        var arrow = Pieces.RoundButton(name, ButtonStyle.Paper, 116, glyph, clicked);
        button = arrow.Get<HalvarkButton>()!;
        arrow.Add(this);
        arrow.Add(animator);
    }

    public void SetActive(bool isActive) => button.Interactable = isActive;

    /// <summary>Draws the player's eye to it.</summary>
    public void SetAttractMode(bool isOn) => animator.Set("DoNoticeLoop", isOn);
}
