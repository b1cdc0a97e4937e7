/*
 * Builds the hand bar from a row of slots, tells where its tiles stand, and warns by pulse and
 * glow. The first activeSlots entries of Slots are the visible ones, and slots are added and
 * removed at that end only, with the caps set anew each time. The pulse scales the whole bar and
 * so shifts its slots, which is why StopAnimation has to come before GetSlotPosition when a tile
 * is sent to a slot. Tints pass through SetColor, which remembers the last one for the fade back
 * to white.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The bar that holds the tapped tiles.</summary>
public sealed class HandViewUI : Component
{
    /// <summary>
    /// Serves both as the number of slot objects that the template builds and as the count below
    /// which RemoveSlot does not go.
    /// </summary>
    const int DefaultSlots = 7;

    /// <summary>Warns that the hand is nearly full.</summary>
    static readonly Color Flushed = new(1, 0.62f, 0.58f);

    /// <summary>The bar stands still at once, but its colour fades.</summary>
    static readonly Clip<HandViewUI> Rest = new("Rest", 0.2f)
    {
        Tracks =
        [
            new((h, v) => h.Object.Scale = new(v), Curve.Constant(1)),
            new((h, part) => h.SetColor(Color.Mix(h.color, Color.White, part)), Curve.Smooth(0, 1, 0.2f)),
        ],
    };

    /// <summary>
    /// Both tracks end on the values they start with, so the loop has no jump; the peak is at 0.4
    /// seconds.
    /// </summary>
    static readonly Clip<HandViewUI> Pulse = new("Pulse", 0.8f, loops: true)
    {
        Tracks =
        [
            new((h, v) => h.Object.Scale = new(v), new(new(0, 1), new(0.4f, 1.018f), new(0.8f, 1))),
            new((h, color) => h.SetColor(color), new Gradient(new(0, Color.White), new(0.4f, Flushed), new(0.8f, Color.White))),
        ],
    };

    /// <summary>
    /// The flag alone decides the state. Leaving the pulse enters Idle, whose clip brings scale and
    /// colour back.
    /// </summary>
    static readonly StateGraph<HandViewUI> Graph = new()
    {
        States = [new("Idle") { Clip = Rest }, new("Pulsing") { Clip = Pulse }],
        Transitions =
        [
            new("Pulsing") { From = "Idle", If = a => a.Bool("IsPulsing") },
            new("Idle") { From = "Pulsing", If = a => !a.Bool("IsPulsing") },
        ],
    };

    public static readonly Template<HandViewUI> Template = new(hand =>
    {
        // The slots must exist before the tree is built, since the row takes their objects as
        // children.
        hand.Slots = [.. Enumerable.Range(0, DefaultSlots).Select(_ => Slot.Template.Create())];
        return new("Hand")
        {
            Box = { Size = HandArt.SlotSize with { X = HandArt.SlotSize.X * DefaultSlots } },
            Components = [hand, hand.Animator = new Animator(Graph)],
            Children =
            [
                new("Shadow")
                {
                    // With filling anchors the size is added to that of the bar: 966 + 2 * (44 +
                    // 35) = 1124 wide and 190 + 2 * 35 = 260 high.
                    Box = { Anchors = Anchors.Fill, Size = new(2 * (HandArt.CapSize.X + HandArt.ShadowMargin), 2 * HandArt.ShadowMargin), Position = new(0, -22) },
                    Components = [new Image { Sprite = HandArt.Shadow }],
                },
                new("Slots")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [hand.SlotLayoutGroup = new Row { Align = Anchors.Center }],
                    Children = [.. hand.Slots.Select(slot => slot.Object)],
                },
                hand.TilesParent = new("Tiles"),
                (hand.MatchBurst = MatchBurst.Template.Create()).Object,
            ],
        };
    });

    public Animator Animator = null!;
    public IReadOnlyList<Slot> Slots = null!;
    public Row SlotLayoutGroup = null!;
    int activeSlots = DefaultSlots;
    Color color = Color.White;
    Routine? waveAnimationRoutine;

    /// <summary>How far in front of its slot a tile stands.</summary>
    public float ZOffset { get; init; } = 500;

    public Sprite SlotCapSprite { get; init; } = HandArt.SlotCap;
    public Sprite SlotGlowCapSprite { get; init; } = HandArt.SlotGlowCap;

    /// <summary>Holds the tile views that are in the hand.</summary>
    public SceneObject TilesParent { get; private set; } = null!;

    public MatchBurst MatchBurst { get; private set; } = null!;

    /// <summary>Within what the bar has: never below seven, nor above its slot objects.</summary>
    public void SetSlotCount(int value)
    {
        // With ten slot objects, 3 becomes 7 and 12 becomes 10. Without the clamp the loops below
        // would not end, since AddSlot and RemoveSlot do nothing at their limits.
        value = Math.Clamp(value, Math.Min(DefaultSlots, Slots.Count), Slots.Count);
        while (activeSlots < value) AddSlot();
        while (activeSlots > value) RemoveSlot();
    }

    public void AddSlot()
    {
        if (activeSlots >= Slots.Count) return;
        Slots[activeSlots++].Object.Active = true;
        SetSlotsCaps();
    }

    public void RemoveSlot()
    {
        if (activeSlots == DefaultSlots) return;
        // With eight active slots this hides index 7 and leaves seven.
        Slots[--activeSlots].Object.Active = false;
        SetSlotsCaps();
    }

    public void SetSlotsCaps()
    {
        for (var i = 0; i < activeSlots; i++)
        {
            // Slots between the ends get null, which also clears the cap of a slot that was the
            // last one before. A single slot has no caps.
            var isEnd = activeSlots > 1 && (i == 0 || i == activeSlots - 1);
            Slots[i].SetSprites(isEnd ? SlotCapSprite : null, isEnd ? SlotGlowCapSprite : null);
        }

        // The cap lies 69 to 113 to the left of its pivot, so half a turn brings it as far to the
        // right.
        if (activeSlots > 1) Slots[activeSlots - 1].SetSpriteRotation(new(0, 0, 180));
    }

    /// <summary>Beyond the last slot the places go on in a straight line.</summary>
    public Vector3 GetSlotPosition(int slotIndex)
    {
        var toTile = Object.Forward * ZOffset;
        // Places beyond the end repeat the distance between the last two slots: with seven active,
        // index 8 lies two steps past index 6. This needs at least two active slots.
        if (slotIndex < activeSlots) return Slots[slotIndex].Object.WorldPosition - toTile;
        var last = Slots[activeSlots - 1].Object.WorldPosition;
        var step = last - Slots[activeSlots - 2].Object.WorldPosition;
        return last + step * (slotIndex - activeSlots + 1) - toTile;
    }

    public void StartPulse() => Animator.Set("IsPulsing", true);

    public void StopPulse() => Animator.Set("IsPulsing", false);

    public void StartGlow()
    {
        for (var i = 0; i < activeSlots; i++) Slots[i].StartGlow();
    }

    public void StopGlow()
    {
        for (var i = 0; i < activeSlots; i++) Slots[i].StopGlow();
    }

    /// <summary>The bar stands still within the call, so that slot positions are right.</summary>
    public void StopAnimation()
    {
        StopGlow();
        StopPulse();
        // Advancing by no time lets the animator leave the pulse now and apply the resting scale
        // of 1. Otherwise a position read right after could still come from a bar swollen by up to
        // 1.018.
        if (Animator.IsRunning) Animator.Advance(0);
    }

    public void StartAnimation(Slot.SlotAnimations slotAnimation)
    {
        foreach (var slot in Slots) slot.StartAnimation(slotAnimation);
    }

    /// <summary>One slot after the other.</summary>
    public void StartWaveAnimation(Slot.SlotAnimations slotAnimation, float delay)
    {
        // A call during a running wave is dropped, not queued.
        if (waveAnimationRoutine is { IsRunning: true }) return;
        waveAnimationRoutine = Run(async stop =>
        {
            foreach (var slot in Slots)
            {
                slot.StartAnimation(slotAnimation);
                // The delay also follows the last slot, so seven slots at 0.1 seconds keep the
                // wave running for 0.7.
                await Wait.GameSeconds(delay, stop);
            }
        });
    }

    /// <summary>Makes slot positions right within the call.</summary>
    public void ForcePositionSlots() => Layout.Rebuild(SlotLayoutGroup.Object);

    protected override void OnEnabled()
    {
        SetSlotsCaps();
        StartAnimation(Slot.SlotAnimations.On);
    }

    void SetColor(Color value)
    {
        color = value;
        // Inactive slots are tinted too, so that one added later matches the bar.
        foreach (var slot in Slots) slot.SetColor(color);
    }
}
