using System.Text;
using Engine;

namespace Halvark;

/// <summary>A file that is written beside the frames, and only with the last of many changes. A power cut may cost it.</summary>
/// <param name="path">Where it lies.</param>
/// <param name="content">What the log says when it cannot be saved, as "The statistics of adverts".</param>
public sealed class OftenSavedFile(string path, string content)
{
    readonly Files files = App.Current.Files;
    byte[]? unsaved;
    bool hasFailed;

    public void Save(string text) => Save(Encoding.UTF8.GetBytes(text));

    public void Save(byte[] bytes)
    {
        unsaved = bytes;
        App.Current.Background.Do(Write);
    }

    void Write()
    {
        if (Interlocked.Exchange(ref unsaved, null) is not { } bytes) return;
        try
        {
            files.Write(path, bytes, isLasting: false);
            hasFailed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error($"{content} cannot be saved for now: {e.Message}");
            hasFailed = true;
        }
    }
}
