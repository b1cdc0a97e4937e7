using Engine;

namespace Tiles.Tests;

public class DiskSpaceFillerTests
{
    [Fact]
    public void The_disk_is_filled_in_numbered_chunks_and_freed_again()
    {
        using var host = new TestHost();
        host.Frame(0);
        var folder = Path.Combine(host.App.Files.DataFolder, "storageFillFiles");
        long? capacity = 5;
        var filler = new DiskSpaceFiller { FileChunkSizeMb = 2, FreeMegabytes = () => capacity - Sizes().Sum() };
        filler.FreeFilledSpace();
        Fill();
        Assert.Equal([2, 2, 1], Sizes());

        // Others have made room meanwhile, and have left files of their own.
        (capacity, _) = (8, Directory.CreateDirectory(folder));
        host.App.Files.Write(Path.Combine(folder, "file_x.data"), "");
        Fill();
        Assert.Equal([2, 2, 1, 2, 1, 0], Sizes());

        filler.FreeFilledSpace();
        Assert.False(Directory.Exists(folder));

        // It must not pass for a full disk, which is filled in tiny steps.
        capacity = null;
        Fill();
        Assert.Empty(Sizes());
        Assert.Contains(host.Log, line => line.Kind == LogKind.Error && line.Text.Contains("does not tell"));

        void Fill()
        {
            var filling = filler.FillDiskSpaceAsynchronously();

            // A busy disk takes its time, however many frames go by.
            SpinWait.SpinUntil(() =>
            {
                host.Frame(0);
                return filling.IsCompleted;
            }, TimeSpan.FromMinutes(1));
            host.Complete(filling);
        }

        IEnumerable<long> Sizes() => Directory.Exists(folder) ? Directory.GetFiles(folder).Order().Select(file => new FileInfo(file).Length >> 20) : [];
    }
}
