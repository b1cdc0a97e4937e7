/*
 * Shows the way into the journal, with a red pip for news. The owner sets its state through
 * SetUnlocked and SetRedPip; the first goes through an animator whose two clips drive Size, which
 * scales and switches the body. AwaitPhoto bypasses the owner's conditions for a while, showing
 * the button in front and not clickable until the photo has landed.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Leads to the photos of finished places. It appears with the first of them.</summary>
public sealed class JournalButton : Component
{
    static readonly Clip<JournalButton> Hidden = new("Hidden", 0.01f) { Tracks = [new((button, scale) => button.Size = scale, Curve.Constant(0))] };
    /// <summary>
    /// Grows past its size to 1.12 at 0.2 seconds and settles at 1 by 0.3.
    /// </summary>
    static readonly Clip<JournalButton> Shown = new("Shown", 0.3f) { Tracks = [new((button, scale) => button.Size = scale, new Curve(new(0, 0), new(0.2f, 1.12f), new(0.3f, 1)))] };

    /// <summary>
    /// A state changes when the flag no longer fits it, so setting the same value again does not
    /// replay the clip.
    /// </summary>
    static readonly StateGraph<JournalButton> Graph = new()
    {
        States = [new("Locked") { Clip = Hidden }, new("Unlocked") { Clip = Shown }],
        Transitions =
        [
            new("Unlocked") { From = "Locked", If = animator => animator.Bool("Unlocked") },
            new("Locked") { From = "Unlocked", If = animator => !animator.Bool("Unlocked") },
        ],
    };

    public static readonly Template<JournalButton> Template = new(journal =>
    {
        journal.redPip = Pieces.Picture(Art.Pip, 54).At(Anchors.MiddleAt(1, 1), -12, -12);
        journal.redPip.Active = false;
        // The lambda reads Clicked at the press, so handlers may be added after the button is
        // built.
        var button = Pieces.Button("Journal", ButtonStyle.Paper, new(124), () => journal.Clicked?.Invoke(), Pieces.Picture(Art.Journal, 92, position: new(0, 4)), journal.redPip);
        journal.body = button;
        journal.button = button.Get<HalvarkButton>()!;
        return new("Journal") { Box = { Size = new(124) }, Components = [journal, new NavigationGroup(), journal.animator = new(Graph)], Children = [button] };
    });

    SceneObject body = null!;
    SceneObject redPip = null!;
    HalvarkButton button = null!;
    Animator animator = null!;

    public event Action? Clicked;

    /// <summary>In the world.</summary>
    public Vector3 Middle => Object.ToWorld(new(Object.Box.Rect.Center, 0));

    float Size
    {
        set
        {
            // At 0 the body is switched off, not just shrunk. The animator sits on the parent
            // object, which stays active and can bring the body back.
            body.Active = value > 0;
            body.Scale = new(value);
        }
    }

    public void SetUnlocked(bool isUnlocked) => animator.Set("Unlocked", isUnlocked);

    /// <summary>Tells that there is something new in it.</summary>
    public void SetRedPip(bool isShown) => redPip.Active = isShown;

    /// <summary>Comes forward over the dimmed screen until the photo has arrived.</summary>
    /// <param name="seconds">Until it sets off.</param>
    public void AwaitPhoto(float seconds)
    {
        SetUnlocked(true);
        button.Interactable = false;
        // A canvas with its own order lifts the button over the dimmed screen; destroying it puts
        // the button back into the usual order.
        var front = Object.Add(new Canvas { OverridesSorting = true, Order = 1000 });
        Run(async stop =>
        {
            try
            {
                await Wait.GameSeconds(seconds + ChapterCompletedScreen.FlightSeconds, stop);
            }
            finally
            {
                // In a finally, so a cancelled wait does not leave the button dead or in front.
                button.Interactable = true;
                front.Destroy();
            }
        });
    }
}
