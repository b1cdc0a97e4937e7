/*
 * Pairs an action with its time in seconds within a clip.
 */
namespace Engine;

public sealed record Call<T>(float Time, Action<T> Act) where T : class;
