/*
 * Finds what a clip moves, trying the player itself first, and throws if nothing fits.
 */
namespace Engine;

static class Target<T> where T : class
{
    public static T For(SceneObject player) =>
        player as T ?? player.Above<T>() ?? throw new InvalidOperationException($"A clip for {typeof(T).Name} is played by '{player.Name}', which has none.");
}
