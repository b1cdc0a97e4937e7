/*
 * Separates passing a request down through groups from playing it, which each subclass does in its
 * own way.
 */
using Halvark.Corvel.Parlo.Maps.GridObjects;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Plays animations by name. A group plays them with its contents.</summary>
public abstract class Animated : MapObjectBehaviour
{
    public void PlayAnimation(string animationName, bool loop)
    {
        Play(animationName, loop);
        if (MapObject is not IGroup group) return;
        // Content without an Animated ends the descent there, even if it is a group.
        foreach (var content in group.Contents)
            if (content.Is<Animated>(out var animated)) animated.PlayAnimation(animationName, loop);
    }

    protected abstract void Play(string animationName, bool loop);
}
