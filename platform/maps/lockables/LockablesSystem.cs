/*
 * Answers each MessageLockable by locking or unlocking the Lockable behaviours that IdSystem finds
 * under its id.
 */
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Lockables.Messages;

namespace Halvark.Corvel.Parlo.Maps.Lockables;

/// <summary>Locks and unlocks things by their id.</summary>
public sealed class LockablesSystem
{
    readonly IdSystem idSystem;

    public LockablesSystem(MessageBus messageBus, IdSystem idSystem)
    {
        this.idSystem = idSystem;
        messageBus.Subscribe<MessageLockable>(SetLocked);
    }

    void SetLocked(MessageLockable message)
    {
        // The result can be ignored: for an unknown id the list is empty, the loop does nothing
        // and IdSystem logs the error.
        idSystem.TryGetMapObjectsWithBehaviour<Lockable>(message.MapObjectId, out var found);
        foreach (var lockable in found)
        {
            if (message.SetLocked) lockable.Lock();
            else lockable.Unlock();
        }
    }
}
