/*
 * Poses the tracks and runs the timed calls on the target that TargetFor found for the player.
 */
namespace Engine;

/// <summary>T is what the clip moves: the object that plays it, or the nearest component of that type from there upwards.</summary>
public sealed class Clip<T>(string name, float length, bool loops = false) : Clip(name, length, loops) where T : class
{
    public IReadOnlyList<Track<T>> Tracks { get; init; } = [];

    public IReadOnlyList<Call<T>> Calls { get; init; } = [];

    internal override object TargetFor(SceneObject player) => Target<T>.For(player);

    internal override void Pose(object target, float time)
    {
        var typed = (T)target;
        for (var i = 0; i < Tracks.Count; i++) Tracks[i].Pose(typed, time);
    }

    internal override void RunCalls(object target, float after, float until, bool loops)
    {
        if (Calls.Count == 0) return;
        // A looping clip repeats its calls in each round. With length 2, a call at 0.5, after 1.9
        // and until 2.6, rounds 0 and 1 are tried: 0.5 is past, 2.5 runs.
        var rounds = loops && Length > 0 ? (int)(until / Length) : 0;
        for (var round = loops && Length > 0 ? Math.Max(0, (int)(after / Length)) : 0; round <= rounds; round++)
        {
            for (var i = 0; i < Calls.Count; i++)
            {
                var time = Calls[i].Time + round * Length;
                // Leaves out the start and includes the end, so that adjoining spans run a call
                // once.
                if (time > after && time <= until) Calls[i].Act((T)target);
            }
        }
    }
}
