/*
 * Holds components in a list whose removed entries become null, with their indexes in places, so
 * no entry shifts while Each calls the hooks; Close squeezes the gaps out afterwards.
 */
namespace Engine;

/// <summary>Components in the order of enabling. It may change while it is walked through.</summary>
sealed class HookList
{
    readonly List<Component?> components = [];
    readonly Dictionary<Component, int> places = [];
    int gaps;

    public void Add(Component component)
    {
        places[component] = components.Count;
        components.Add(component);
    }

    public void Remove(Component component)
    {
        if (!places.Remove(component, out var place)) return;
        components[place] = null;
        gaps++;
    }

    public void Each(Action<Component, float> hook, float delta)
    {
        // Entries appended by a hook wait for the next walk.
        var count = components.Count;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is not { IsStarted: true } component) continue;
            try
            {
                hook(component, delta);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        // With 17 gaps, a list of 33 is closed up (33 / 2 = 16), but one of 34 is not.
        if (gaps > 16 && gaps > components.Count / 2) Close();
    }

    void Close()
    {
        components.RemoveAll(component => component == null);
        for (var i = 0; i < components.Count; i++) places[components[i]!] = i;
        gaps = 0;
    }
}
