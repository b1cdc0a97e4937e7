namespace Engine;

/// <summary>A WAV or Ogg Vorbis file. It is read when it is first needed.</summary>
public sealed class Sound
{
    readonly Lazy<SoundData> data;

    internal Sound(string name, Func<byte[]?> read)
    {
        Name = name;
        data = new(() => Try(() => SoundData.Read(read() ?? throw new FileNotFoundException("There is no such file."))) ?? SoundData.Silence);
    }

    public string Name { get; }

    /// <summary>Seconds; a sound that cannot be read has none.</summary>
    public float Length => Data.Length;

    internal SoundData Data => data.Value;

    /// <summary>A sound of the content.</summary>
    public static Sound File(string path) => new(Path.GetFileName(path), () => Ambient.Get<Content>().Bytes(path));

    /// <summary>The samples from the start. The first call may have to decode them.</summary>
    internal ISamples Open() => Try(Data.Open) ?? SoundData.Silence.Open();

    T? Try<T>(Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e)
        {
            Log.Error($"The sound '{Name}' cannot be played: {e.Message}");
            return null;
        }
    }
}
