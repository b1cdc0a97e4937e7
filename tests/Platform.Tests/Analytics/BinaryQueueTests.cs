/*
 * Checks a queue of byte arrays kept as a ring in one file, by its exact layout, by comparison
 * with an in-memory Queue, and by cutting it off or damaging it. A header of five 64-bit numbers
 * is followed by the ring, in which an element is a 32-bit length and then its content. Open gives
 * a fresh BinaryQueue on the same path, so what it reads comes from the file alone. Dispose
 * removes the file after a test.
 */
using System.Buffers.Binary;
using System.Text;

namespace Halvark.Tests;

public sealed class BinaryQueueTests : IDisposable
{
    const int HeaderSize = 40;
    const int FirstSize = 102400;

    readonly string path = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString("N"));

    [Fact]
    public void The_file_has_its_form()
    {
        var queue = Open();
        // In order: ring size, position of the first element, end of the stretch that begins
        // there, position for the next element, and number of elements. Positions count from the
        // start of the file, so an empty ring begins at 40.
        Assert.Equal(new long[] { FirstSize, 40, 40, 40, 0 }, Header());
        Assert.Equal(HeaderSize + FirstSize, new FileInfo(path).Length);

        // An element takes 4 + 96 = 100 bytes, so 1023 of them end at 40 + 102300 = 102340, and
        // exactly 100 bytes are left.
        for (var i = 0; i < 1023; i++) queue.Add(new byte[96]);
        Assert.Equal(new long[] { FirstSize, 40, 102340, 102340, 1023 }, Header());

        // A full ring would look like an empty one.
        queue.Add([1, 2, .. new byte[94]]);
        Assert.Equal(new long[] { 2 * FirstSize, 40, 102440, 102440, 1024 }, Header());
        Assert.Equal(HeaderSize + 2 * FirstSize, new FileInfo(path).Length);
        Assert.Equal([96, 0, 0, 0, 1, 2], File.ReadAllBytes(path)[102340..102346]);
    }

    [Fact]
    public void Where_the_rest_of_the_ring_is_too_short_the_next_one_goes_to_its_beginning()
    {
        var queue = Open();
        queue.Add(new byte[60000 - 4]);
        queue.Add(new byte[42360 - 4]);
        queue.Dequeue();
        // The first element took 60000 bytes, so the second starts at 60040 and ends at 102400, 40
        // bytes before the ring does.
        Assert.Equal(new long[] { FirstSize, 60040, 102400, 102400, 1 }, Header());

        queue.Add(Content(7, 96));

        // The new element needs 100 bytes and goes to 40..140. The third number stays at 102400,
        // which tells a reader where to leave the upper stretch and go on at the beginning.
        Assert.Equal(new long[] { FirstSize, 60040, 102400, 140, 2 }, Header());
        Assert.Equal([42356, 96], Lengths(Open()));
    }

    /// <summary>An element that ends just where the ring does leaves no rest at all, and the next one must not lie behind it.</summary>
    [Fact]
    public void A_queue_that_is_emptied_again_and_again_does_not_grow()
    {
        var queue = Open();
        // At 100 bytes each, 1024 elements fill the ring exactly, so the 5000 pass its end several
        // times, with at most two present at once.
        for (var i = 0; i < 5000; i++)
        {
            queue.Add(Content(i, 96));
            if (i > 0) queue.Dequeue();
        }

        Assert.Equal(HeaderSize + FirstSize, new FileInfo(path).Length);
        Assert.Equal([Content(4999, 96)], All(queue));
    }

    [Fact]
    public void Whatever_is_added_and_removed_the_rest_stays_in_order()
    {
        for (var seed = 0; seed < 100; seed++)
        {
            File.Delete(path);
            var random = new Random(seed);
            var (queue, expected) = (Open(), new Queue<byte[]>());
            // Elements of up to 30,000 bytes soon force the ring to grow; those below 900 leave it
            // mostly to wrap. The minimum of 5 leaves room for the step number, which PadRight
            // would not cut.
            var largest = seed % 3 == 0 ? 30_000 : 900;
            for (var step = 0; step < 120; step++)
            {
                if (random.Next(5) < 3)
                {
                    var content = Content(step, random.Next(5, largest));
                    queue.Add(content);
                    expected.Enqueue(content);
                }
                else
                {
                    var count = random.Next(expected.Count + 1);
                    queue.Dequeue(count);
                    for (var i = 0; i < count; i++) expected.Dequeue();
                }

                if (random.Next(20) == 0) queue = Open();
            }

            Assert.Equal(expected, All(queue));
            Assert.Equal(expected, All(Open()));
        }
    }

    /// <summary>Whatever was added or removed before stays so, in rings that wrap and grow as well.</summary>
    [Fact]
    public void A_program_that_is_killed_between_any_two_writes_leaves_a_good_file()
    {
        var isKilled = true;
        for (var writes = 0; isKilled; writes++)
        {
            File.Delete(path);
            var (left, expected) = (writes, new Queue<byte[]>());
            // Lets the given number of writes pass and throws at the next one. The outer loop
            // raises that number by one until a run gets through, so each point between two writes
            // is tried once.
            var queue = new BinaryQueue(path) { Writing = () => left = left > 0 ? left - 1 : throw new OperationCanceledException() };
            try
            {
                queue.Initialize();
                for (var i = 0; i < 30; i++)
                {
                    var content = Content(i, 9_000);
                    queue.Add(content);
                    // Reached only if Add returned: an element whose Add was cut off must not be
                    // found later. The same holds for Dequeue below, whose element must still be
                    // there.
                    expected.Enqueue(content);
                    // Elements take 9004 bytes and eleven fit. From 8 to 22 the queue holds eight
                    // or nine and wraps; the last seven additions bring it to fifteen, 135060
                    // bytes, so it has to grow as well.
                    if (i is < 8 or > 22) continue;
                    queue.Dequeue();
                    expected.Dequeue();
                }

                isKilled = false;
            }
            catch (OperationCanceledException)
            {
                // The end of the program.
            }

            Assert.Equal(expected, All(Open()));
        }
    }

    [Fact]
    public void More_than_there_is_cannot_be_removed()
    {
        var queue = Open();
        queue.Add([1]);
        Assert.Throws<ArgumentOutOfRangeException>(() => queue.Dequeue(2));
        // Assert.Throws wants the exact type, so a negative count gives a plain ArgumentException,
        // unlike a count that is too large.
        Assert.Throws<ArgumentException>(() => queue.Dequeue(-1));
        Assert.Equal([1], Lengths(Open()));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, -1)]
    [InlineData(0, long.MaxValue)]
    [InlineData(8, 1 << 30)]
    [InlineData(24, -5)]
    [InlineData(32, 3)]
    [InlineData(40, -1)]
    [InlineData(40, int.MaxValue)]
    public void A_damaged_file_is_told_from_a_good_one(int offset, long value)
    {
        Open().Add([1, 2, 3]);
        var bytes = File.ReadAllBytes(path);
        // Offsets below 40 hit a 64-bit header number, and 40 hits the 32-bit length of the single
        // element.
        if (offset < HeaderSize) BinaryPrimitives.WriteInt64LittleEndian(bytes.AsSpan(offset), value);
        else BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(offset), (int)value);
        File.WriteAllBytes(path, bytes);

        Assert.Throws<InvalidDataException>(() => All(Open()));
    }

    public void Dispose() => File.Delete(path);

    BinaryQueue Open()
    {
        var queue = new BinaryQueue(path);
        queue.Initialize();
        return queue;
    }

    long[] Header() => [.. Enumerable.Range(0, 5).Select(i => BinaryPrimitives.ReadInt64LittleEndian(File.ReadAllBytes(path).AsSpan(8 * i)))];

    static List<byte[]> All(BinaryQueue queue)
    {
        var all = new List<byte[]>();
        queue.ForEach(content => all.Add(content.ToArray()));
        return all;
    }

    static IEnumerable<int> Lengths(BinaryQueue queue) => All(queue).Select(content => content.Length);

    /// <summary>Filled to its end, so that a byte that something else wrote over is seen.</summary>
    static byte[] Content(int number, int length) => Encoding.ASCII.GetBytes(number.ToString().PadRight(length, '.'));
}
