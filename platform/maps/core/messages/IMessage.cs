/*
 * Marks the types that a MessageBus carries, and asks nothing more of them.
 */
namespace Halvark.Corvel.Parlo.Core.Messages;

public interface IMessage;
