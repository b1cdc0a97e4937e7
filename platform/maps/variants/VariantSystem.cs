/*
 * Turns the choice held in State into visible and hidden map objects. Initialize picks the first
 * variant of each group, applies that and then listens for messages. A set message changes State
 * and applies it at once, while a present message changes only State, so its effect waits for the
 * next Apply.
 */
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Variants.Messages;

namespace Halvark.Corvel.Parlo.Maps.Variants;

/// <summary>Shows the chosen variants of a map and hides the others.</summary>
public sealed class VariantSystem(MessageBus messageBus, IdSystem idSystem)
{
    readonly HashSet<Id> activeVariantIds = [];
    readonly HashSet<Id> inactiveVariantIds = [];
    VariantCollection collection = new();

    public VariantCollectionState State { get; } = new();

    /// <summary>Without a collection there is nothing to choose from, and no message is heard.</summary>
    public void Initialize(VariantCollection? collection)
    {
        if (collection == null) return;
        this.collection = collection;
        foreach (var group in collection.Groups)
            if (group.Variants is [{ } first, ..]) State.Set(group, first);
        Apply();
        messageBus.Subscribe<MessagePresentVariantChoice>(Present);
        messageBus.Subscribe<MessageSetVariant>(Set);
    }

    public void Apply()
    {
        // With no choices left the id sets of the last search are kept, so the loop below can show
        // again what was hidden.
        if (State.ActiveVariants.Count > 0) FindIds();
        foreach (var variant in collection.Groups.SelectMany(static group => group.Variants))
        {
            if (variant?.MapObjectId is not { } id) continue;
            // The active set is asked first: an id chosen in one group and unchosen in another
            // stays shown.
            if (activeVariantIds.Contains(id)) Show(id, true);
            else if (inactiveVariantIds.Contains(id)) Show(id, State.ActiveVariants.Count == 0);
        }
    }

    void FindIds()
    {
        activeVariantIds.Clear();
        inactiveVariantIds.Clear();
        foreach (var (group, chosen) in State.ActiveVariants)
        {
            // Variants are compared by reference, so the chosen one must be the very instance in
            // the group's list.
            foreach (var variant in group.Variants)
                if (variant?.MapObjectId is { } id) (variant == chosen ? activeVariantIds : inactiveVariantIds).Add(id);
        }
    }

    void Show(Id id, bool isShown)
    {
        if (!idSystem.TryGetMapObjects(id, out var mapObjects)) return;
        foreach (var mapObject in mapObjects) mapObject.Object.Active = isShown;
    }

    /// <summary>Remembers the second variant, which is seen once any choice is made.</summary>
    void Present(MessagePresentVariantChoice message)
    {
        if (message.Group.Variants is [_, { } second, ..]) State.Set(message.Group, second);
    }

    void Set(MessageSetVariant message)
    {
        State.Set(message.Group, message.Variant);
        Apply();
    }
}
