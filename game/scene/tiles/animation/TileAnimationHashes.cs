/*
 * Holds the hashed names by which code sets off and recognises the states of a tile's body. The
 * parameter and the triggers steer the animator, while the state hashes serve to tell which state
 * it is in. The names must match those in TileBodyGraph letter for letter, or a transition or a
 * check would silently fail to apply.
 */
using Engine;

namespace Tiles;

/// <summary>What the animator of a tile's body knows by name.</summary>
public static class TileAnimationHashes
{
    /// <summary>
    /// A lasting flag, not a trigger: the graph enters "Pressed" while it is true and goes on to
    /// "Released" once it is false.
    /// </summary>
    public static readonly int IsPressedDownParameter = NameHash.Of("IsPressedDown");
    public static readonly int MoveToHandTrigger = NameHash.Of("MoveToHand");
    public static readonly int UndoTrigger = NameHash.Of("Undo");
    /// <summary>
    /// The one trigger named differently from its state: "Magic" leads to "MagicMoveToHand".
    /// </summary>
    public static readonly int MagicTrigger = NameHash.Of("Magic");
    public static readonly int ShuffleTrigger = NameHash.Of("Shuffle");
    public static readonly int MatchedTrigger = NameHash.Of("Matched");
    public static readonly int TeleportedTrigger = NameHash.Of("Teleported");

    /// <summary>
    /// Made from the same name as MoveToHandTrigger, so both hold the same number; choose by role,
    /// state or trigger.
    /// </summary>
    public static readonly int MoveToHandStateHash = NameHash.Of("MoveToHand");
    public static readonly int MagicMoveToHandStateHash = NameHash.Of("MagicMoveToHand");
    public static readonly int MatchedStateHash = NameHash.Of("Matched");
    public static readonly int UndoStateHash = NameHash.Of("Undo");
    public static readonly int ShuffleStateHash = NameHash.Of("Shuffle");
    public static readonly int IdleStateHash = NameHash.Of("Idle");
    public static readonly int TeleportedStateHash = NameHash.Of("Teleported");

    /// <summary>
    /// Two states count as a flight to the hand, the plain one and that of a magic match.
    /// </summary>
    public static bool IsHashMoveToHandState(int hash) => hash == MoveToHandStateHash || hash == MagicMoveToHandStateHash;

    public static bool IsHashUndoState(int hash) => hash == UndoStateHash;

    public static bool IsHashShuffleState(int hash) => hash == ShuffleStateHash;

    public static bool IsHashMatchedState(int hash) => hash == MatchedStateHash;

    public static bool IsHashTeleportedState(int hash) => hash == TeleportedStateHash;

    /// <summary>The state that a power-up makes the body jump to, 0 for other triggers.</summary>
    public static int GetStateByPowerupTrigger(int trigger) =>
        trigger == MagicTrigger ? MagicMoveToHandStateHash
        : trigger == UndoTrigger ? UndoStateHash
        : trigger == ShuffleTrigger ? ShuffleStateHash
        : 0;
}
