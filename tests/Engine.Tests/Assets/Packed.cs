/*
 * Builds bundles and pictures in memory for the tests, so that no binary files need to be stored
 * beside them.
 */
using System.IO.Compression;
using System.Text;

namespace Engine.Tests;

/// <summary>A bundle in memory, from its files.</summary>
static class Packed
{
    public static byte[] Bundle(params (string Path, object Content)[] files)
    {
        var bundle = new MemoryStream();
        using (var archive = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (path, content) in files)
            {
                using var entry = archive.CreateEntry(path).Open();
                // Content is either bytes, written as they are, or a string, written as UTF-8;
                // another type fails at the cast.
                entry.Write(content as byte[] ?? Encoding.UTF8.GetBytes((string)content));
            }
        }

        // Read after the archive is disposed, because that is when the zip directory gets written.
        return bundle.ToArray();
    }

    public static byte[] Picture(int width, int height, Color color)
    {
        // Save takes a path, so the picture makes a detour through a temporary file.
        var file = Path.GetTempFileName();
        byte[] pixel = [(byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255];
        new Picture(width, height, [.. Enumerable.Repeat(pixel, width * height).SelectMany(one => one)]).Save(file);
        var picture = File.ReadAllBytes(file);
        File.Delete(file);
        return picture;
    }
}
