using System.Buffers.Binary;
using Engine;

namespace Halvark;

/// <summary>
/// Byte strings in one file, first in, first out. Behind a header lies a ring of elements, each with its length before it. None is
/// cut in two: when the rest of the ring is too short, the next one goes to its beginning, and a full ring doubles. The header
/// is written last, so a program that is killed at any moment leaves a good file.
/// </summary>
sealed class BinaryQueue(string filePath)
{
    const int HeaderSize = 40;

    long bufferSize = 102400;
    long firstElementStart = HeaderSize;

    /// <summary>While the ring is wrapped, reading goes on at its beginning from here.</summary>
    long lastUnringedElementEnd = HeaderSize;

    long lastElementEnd = HeaderSize;
    long elementCount;
    FileStream? file;

    /// <summary>The state at <see cref="Initialize"/> and before the last <see cref="Dequeue"/>, for whoever has to find a fault.</summary>
    public string InitialDebugData { get; private set; } = "";

    public string DequeueDebugData { get; private set; } = "";

    /// <summary>Before each change of the file, for tests that end the program there.</summary>
    public Action? Writing { get; init; }

    bool Ringed => lastElementEnd < firstElementStart;

    long End => HeaderSize + bufferSize;

    long UsedBytes => lastElementEnd - firstElementStart + (Ringed ? bufferSize : 0);

    FileStream Stream => file ?? throw new InvalidOperationException("The queue has not been initialised.");

    /// <summary>Opens the file, or makes one. It stays open.</summary>
    public void Initialize()
    {
        if (file != null) return;
        if (!File.Exists(filePath)) CreateFile();
        file = Open(filePath, FileMode.Open);
        ReadHeader();
        InitialDebugData = GetDebugData();
    }

    public void Add(ReadOnlySpan<byte> content)
    {
        var need = content.Length + sizeof(int);
        bool wraps;
        while (true)
        {
            var tail = End - lastElementEnd;
            wraps = !Ringed && tail < need;
            if ((wraps ? tail : 0) + need + UsedBytes < bufferSize) break;
            Expand();
        }

        if (wraps) lastElementEnd = HeaderSize;
        var element = new byte[need];
        BinaryPrimitives.WriteInt32LittleEndian(element, content.Length);
        content.CopyTo(element.AsSpan(sizeof(int)));
        Write(lastElementEnd, element);
        lastElementEnd += need;
        if (!Ringed) lastUnringedElementEnd = lastElementEnd;
        elementCount++;
        WriteHeader();
    }

    /// <summary>From the oldest on. The file is read at one go: a player who was offline for long has many.</summary>
    public void ForEach(Action<ReadOnlyMemory<byte>> action)
    {
        var all = new byte[End];
        Read(0, all);
        var position = (int)firstElementStart;
        for (var i = 0; i < elementCount; i++)
        {
            if (Ringed && position == lastUnringedElementEnd) position = HeaderSize;
            var length = Length(all.AsSpan(position), position);
            position += sizeof(int);
            action(all.AsMemory(position, length));
            position += length;
        }

        if (position != lastElementEnd) throw new InvalidDataException($"The elements do not end where they should. {GetDebugData()}");
    }

    /// <summary>Removes the oldest ones.</summary>
    public void Dequeue(int count = 1)
    {
        if (count > elementCount)
            throw new ArgumentOutOfRangeException(nameof(count), "You tried to dequeue more items than are in the binary queue.");
        if (count < 0) throw new ArgumentException("You tried to dequeue negative number of events. This is not allowed.", nameof(count));

        DequeueDebugData = $"{GetDebugData()} dequeueCount: {count}";
        for (var i = 0; i < count; i++)
        {
            if (Ringed && firstElementStart == lastUnringedElementEnd)
            {
                firstElementStart = HeaderSize;
                lastUnringedElementEnd = lastElementEnd;
            }

            firstElementStart += sizeof(int) + LengthAt(firstElementStart);
            elementCount--;
        }

        WriteHeader();
    }

    public void Delete()
    {
        file?.Dispose();
        file = null;
        File.Delete(filePath);
    }

    public string GetDebugData() =>
        $"bufferSize: {bufferSize} firstElementStart: {firstElementStart} lastUnringedElementEnd: {lastUnringedElementEnd} " +
        $"lastElementEnd: {lastElementEnd} elementCount: {elementCount} file.Position: {file?.Position} fileSize: {file?.Length.ToString() ?? "no file"}";

    void CreateFile()
    {
        var fresh = filePath + ".tmp";
        using (file = Open(fresh, FileMode.Create))
        {
            WriteHeader();
            file.SetLength(End);
        }

        file = null;
        File.Move(fresh, filePath);
    }

    /// <summary>Doubles the ring. What had wrapped moves behind the rest; where it lay is free.</summary>
    void Expand()
    {
        Stream.SetLength(End + bufferSize);
        if (Ringed)
        {
            var wrapped = new byte[lastElementEnd - HeaderSize];
            Read(HeaderSize, wrapped);
            Write(lastUnringedElementEnd, wrapped);
            lastUnringedElementEnd = lastElementEnd = lastUnringedElementEnd + wrapped.Length;
        }

        bufferSize *= 2;
        WriteHeader();
    }

    void WriteHeader()
    {
        var header = new byte[HeaderSize];
        long[] fields = [bufferSize, firstElementStart, lastUnringedElementEnd, lastElementEnd, elementCount];
        for (var i = 0; i < fields.Length; i++) BinaryPrimitives.WriteInt64LittleEndian(header.AsSpan(i * sizeof(long)), fields[i]);
        Write(0, header);
    }

    void ReadHeader()
    {
        var header = new byte[HeaderSize];
        Read(0, header);
        bufferSize = Field(0);
        firstElementStart = Field(1);
        lastUnringedElementEnd = Field(2);
        lastElementEnd = Field(3);
        elementCount = Field(4);
        if (bufferSize <= 0 || Stream.Length < End || elementCount < 0 || !IsInside(firstElementStart) || !IsInside(lastElementEnd))
            throw new InvalidDataException($"The header does not fit the file. {GetDebugData()}");

        long Field(int index) => BinaryPrimitives.ReadInt64LittleEndian(header.AsSpan(index * sizeof(long)));
    }

    int LengthAt(long position)
    {
        var bytes = new byte[sizeof(int)];
        Read(position, bytes);
        return Length(bytes, position);
    }

    int Length(ReadOnlySpan<byte> bytes, long position) =>
        BinaryPrimitives.TryReadInt32LittleEndian(bytes, out var length) && length >= 0 && IsInside(position + sizeof(int) + length)
            ? length
            : throw new InvalidDataException($"There is no element at {position}. {GetDebugData()}");

    bool IsInside(long position) => position >= HeaderSize && position <= End;

    void Read(long position, byte[] bytes)
    {
        Stream.Position = position;
        Stream.ReadExactly(bytes);
    }

    void Write(long position, byte[] bytes)
    {
        Writing?.Invoke();
        Stream.Position = position;
        Stream.Write(bytes);
    }

    /// <summary>Without a buffer: what is written is safe from the end of the program.</summary>
    static FileStream Open(string path, FileMode mode) => Files.Open(path, mode, bufferSize: 0);
}
