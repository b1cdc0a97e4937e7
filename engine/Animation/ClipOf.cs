namespace Engine;

/// <summary>T is what the clip moves: the object that plays it, or the nearest component of that type from there upwards.</summary>
public sealed class Clip<T>(string name, float length, bool loops = false) : Clip(name, length, loops) where T : class
{
    public IReadOnlyList<Track<T>> Tracks { get; init; } = [];

    public IReadOnlyList<Call<T>> Calls { get; init; } = [];
}
