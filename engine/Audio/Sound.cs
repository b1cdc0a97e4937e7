namespace Engine;

/// <summary>A WAV or Ogg Vorbis file of the content.</summary>
public sealed class Sound
{
    Sound(string path) => Path = path;

    public string Path { get; }

    public string Name => System.IO.Path.GetFileName(Path);

    public float Length => throw new NotImplementedException();

    public static Sound File(string path) => new(path);
}
