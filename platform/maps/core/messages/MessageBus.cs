/*
 * Keeps a list of callbacks for each message type and runs them inside Send, before it returns.
 * The key is the type argument, not the runtime type, so a message sent as an interface misses
 * those who subscribed to its class. Each send in progress keeps a cursor beside the list, which
 * lets callbacks subscribe and unsubscribe while it runs.
 */
namespace Halvark.Corvel.Parlo.Core.Messages;

/// <summary>Carries messages between a map and its host, at once and in the order of subscription.</summary>
public sealed class MessageBus
{
    readonly Dictionary<Type, Subscriptions> subscriptions = [];

    public void Subscribe<TMessage>(Action<TMessage> callback) where TMessage : IMessage
    {
        if (!subscriptions.TryGetValue(typeof(TMessage), out var entry))
            subscriptions.Add(typeof(TMessage), entry = new Subscriptions());
        // A callback added twice is called twice.
        entry.Callbacks.Add(callback);
    }

    public void Unsubscribe<TMessage>(Action<TMessage> callback) where TMessage : IMessage
    {
        if (!subscriptions.TryGetValue(typeof(TMessage), out var entry)) return;
        var index = entry.Callbacks.IndexOf(callback);
        if (index < 0) return;
        entry.Callbacks.RemoveAt(index);
        if (entry.Callbacks.Count == 0) subscriptions.Remove(typeof(TMessage));
        // If callback 1 is removed while a cursor stands at 1, the cursor falls to 0 and the
        // loop's own step takes it back to 1, where the next callback now is. Without this, that
        // one would be skipped.
        for (var i = 0; i < entry.Cursors.Count; i++)
            if (entry.Cursors[i] >= index) entry.Cursors[i]--;
    }

    public void Send<TMessage>(TMessage message) where TMessage : IMessage
    {
        if (!subscriptions.TryGetValue(typeof(TMessage), out var entry)) return;
        var (callbacks, cursors) = (entry.Callbacks, entry.Cursors);
        var own = cursors.Count;
        cursors.Add(0);
        try
        {
            // The count is read anew at each step, so a callback that joins this list during the
            // send still gets the message.
            for (; cursors[own] < callbacks.Count; cursors[own]++)
                ((Action<TMessage>)callbacks[cursors[own]])(message);
        }
        finally
        {
            // Sends nest, so the cursor added last goes first and own stays valid for the outer
            // ones, even when a callback throws.
            cursors.RemoveAt(own);
        }
    }

    sealed class Subscriptions
    {
        public List<Delegate> Callbacks { get; } = [];

        /// <summary>Where each send in progress stands: a callback may send the type that it is handling.</summary>
        public List<int> Cursors { get; } = [];
    }
}
