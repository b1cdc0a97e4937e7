/*
 * Asks LockablesSystem to lock what bears the id, or to unlock it when SetLocked is false.
 */
using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Lockables.Messages;

public readonly record struct MessageLockable(Id MapObjectId, bool SetLocked) : IMessage;
