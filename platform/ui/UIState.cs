using Engine;

namespace Halvark.UI;

/// <summary>Switches a piece of interface between visual states, one for each value of an enumeration.</summary>
public sealed class UIState<T> where T : struct, Enum
{
    readonly Dictionary<T, UIStateState> states = [];
    T? currentKey;
    UIStateState? currentState;
    int change;

    /// <summary>For initialisers: the objects that are visible in a state.</summary>
    public UIStateState this[T key]
    {
        init => states.Add(key, value);
    }

    /// <summary>The callback comes when the switch has finished; never when nothing was to switch.</summary>
    public void SetState(T key, ClipPlayer? animation = null, Action? callback = null)
    {
        if (EqualityComparer<T?>.Default.Equals(key, currentKey)) return;
        currentKey = key;
        if (!states.TryGetValue(key, out var next)) return;

        var previous = currentState;
        currentState = next;
        var mine = ++change;
        if (animation != null)
        {
            Play(animation, mine, previous, next, callback).Forget();
            return;
        }

        foreach (var o in states.Values.SelectMany(state => state.Objects))
        {
            if (o.Exists()) o.Active = next.Objects.Contains(o);
        }

        callback?.Invoke();
    }

    /// <summary>The clips show and hide the objects. A newer change skips what is left of this one.</summary>
    async Task Play(ClipPlayer animation, int mine, UIStateState? previous, UIStateState next, Action? callback)
    {
        if (previous != null) await PlayClip(animation, previous.OutAnimation);
        if (mine == change) await PlayClip(animation, next.InAnimation);
        callback?.Invoke();
    }

    static async Task PlayClip(ClipPlayer animation, Clip? clip)
    {
        if (clip == null) return;
        if (!animation.Has(clip.Name)) animation.Add(clip);
        animation.Play(clip.Name);
        await Wait.Seconds(Math.Ceiling(clip.Length) + 0.01);
    }
}
