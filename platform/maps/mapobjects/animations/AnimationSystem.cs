/*
 * Connects the message bus to the animated behaviours. Each message's id is looked up in the
 * IdSystem, and every map object found that has an Animated is told to play.
 */
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;
using Halvark.Corvel.Parlo.Maps.Messages;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Animations;

/// <summary>Plays animations of map objects by their id.</summary>
public sealed class AnimationSystem
{
    readonly IdSystem idSystem;

    public AnimationSystem(MessageBus messageBus, IdSystem idSystem)
    {
        this.idSystem = idSystem;
        messageBus.Subscribe<MessageAnimation>(Play);
    }

    void Play(MessageAnimation message)
    {
        // An id that finds no map objects is passed over without an error.
        if (!idSystem.TryGetMapObjects(message.MapObjectId, out var mapObjects)) return;
        foreach (var mapObject in mapObjects)
            if (mapObject.Is<Animated>(out var animated)) animated.PlayAnimation(message.AnimationName, message.Loop);
    }
}
