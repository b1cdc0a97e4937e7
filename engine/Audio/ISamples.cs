namespace Engine;

/// <summary>Runs through the samples of a sound from its start to its end.</summary>
interface ISamples
{
    /// <summary>Fills the buffer, channels interleaved. Zero at the end of the sound.</summary>
    int Read(Span<float> buffer);

    void Rewind();
}
