/*
 * Checks that the memory plugin reports at least 1 MB as available and always less than the total.
 */
using Engine;
using Halvark;

namespace Desktop.Tests;

public class DeviceFactsTests
{
    [Fact]
    public void Some_of_the_memory_is_taken_from_the_start()
    {
        using var host = new TestHost();
        DesktopPlugins.Register(new([]));

        var memory = MemoryPlugin.GetMemoryInfo();

        Assert.InRange(memory.AvailableMemoryMb, 1, memory.TotalMemoryMb - 1);
    }
}
