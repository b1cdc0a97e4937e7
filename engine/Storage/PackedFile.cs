using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Engine;

/// <summary>
/// A zip that comes from outside, as bundles and films do. Nothing in it is believed, and no name in it ever becomes a
/// path on the disk.
/// </summary>
sealed class PackedFile
{
    const int MostBytes = 64 << 20;
    const int MostDirectoryBytes = 1 << 20;

    readonly ZipArchive archive;
    readonly Dictionary<string, ZipArchiveEntry> entries = [];
    readonly Lock oneAtATime = new();       // pictures are decoded beside the frames

    /// <summary>Reads the directory only; a CRC other than 0 is checked, for which all is read once.</summary>
    public PackedFile(Stream file, uint crc = 0)
    {
        if (file.Length > MostBytes) throw new InvalidDataException($"It has more than {MostBytes >> 20} MB.");
        if (crc != 0 && CrcOf(file) != crc) throw new InvalidDataException("Its content is not what was announced.");
        CheckDirectory(file);
        archive = new(file);
        foreach (var entry in archive.Entries)
        {
            entries.TryAdd(Path.ChangeExtension(entry.FullName, null), entry);
        }
    }

    /// <summary>The file stays open as long as anything out of it is in use.</summary>
    public static PackedFile Open(string path, uint crc = 0)
    {
        var file = WholeFile.Read(path, name => new FileStream(name, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete))
            ?? throw new FileNotFoundException("There is no such file.", path);
        try
        {
            return new(file, crc);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>"folder/name" without extension.</summary>
    public IEnumerable<string> Paths => entries.Keys;

    public bool Has(string path) => entries.ContainsKey(path);

    /// <summary>The size that the entry claims is not trusted: no more than this is ever unpacked.</summary>
    public byte[] Read(string path, int most)
    {
        lock (oneAtATime)
        {
            using var from = entries[path].Open();
            using var to = new MemoryStream();
            var part = new byte[16 * 1024];
            while (from.Read(part) is > 0 and var count)
            {
                if (to.Length + count > most) throw new InvalidDataException($"It has more than {most >> 20} MB.");
                to.Write(part, 0, count);
            }

            return to.ToArray();
        }
    }

    static uint CrcOf(Stream file)
    {
        var crc = new Crc32();
        crc.Append(file);
        return crc.GetCurrentHashAsUInt32();
    }

    /// <summary>A directory may list a million empty entries, which would take longer to read than anyone waits.</summary>
    static void CheckDirectory(Stream file)
    {
        Span<byte> end = stackalloc byte[22];
        if (file.Length < end.Length) throw new InvalidDataException("It is no packed file.");
        file.Position = file.Length - end.Length;
        file.ReadExactly(end);
        if (!end.StartsWith("PK\x05\x06"u8)) throw new InvalidDataException("It is no packed file, or its end is missing.");
        var length = BinaryPrimitives.ReadUInt32LittleEndian(end[12..]);
        var start = BinaryPrimitives.ReadUInt32LittleEndian(end[16..]);
        if (length > MostDirectoryBytes || (long)start + length + end.Length != file.Length) throw new InvalidDataException("Its directory makes no sense.");
    }
}
