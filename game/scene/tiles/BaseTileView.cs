using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Shows one tile. Views live in a <see cref="TileViewPool"/> and are used again for other tiles.</summary>
public abstract class BaseTileView : Component
{
    /// <summary>Null while the view is in its pool.</summary>
    public abstract Tile? Tile { get; }

    /// <summary>The view has arrived in the hand and has not left it since.</summary>
    public abstract bool IsViewInHand { get; }

    public abstract ITileViewEvents Events { get; }

    /// <summary>How the view lies on the board.</summary>
    public abstract Quaternion BoardRotation { get; set; }

    /// <summary>Null on tiles that no storm is to take.</summary>
    public TileBoosterDestructionFXController? BoosterDestructionFXController { get; protected set; }

    /// <summary>For a tile that the storm is to take.</summary>
    public abstract void SetupDestructionFXController();

    public abstract void SetTile(Tile tile);

    /// <summary>Lets go of the tile and of all who listen.</summary>
    public abstract void Reset();

    public abstract void SetParent(SceneObject parent);

    /// <summary>The index is the view's place in its set.</summary>
    public abstract void PlayMatchAnimation(int index);

    public abstract Task PlayTransformBoosterAnimation();

    /// <summary>Whether the view takes pointer input.</summary>
    public abstract void EnableCollider(bool enabled);

    public abstract void Move(TileViewMovementType movementType, Vector3 position, bool moveImmediate);

    public virtual void OnDespawned() { }

    public virtual void OnSpawned() { }
}
