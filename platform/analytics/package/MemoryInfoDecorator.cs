/*
 * Asks for the memory figures anew at each event and writes them into the payload, replacing
 * values with the same keys.
 */
namespace Halvark;

sealed class MemoryInfoDecorator : IAnalyticsDecorator
{
    public void DecorateEvent(AnalyticsEvent e)
    {
        var memory = MemoryPlugin.GetMemoryInfo();
        e.Payload["memory_total"] = memory.TotalMemoryMb;
        e.Payload["memory_available"] = memory.AvailableMemoryMb;
        e.Payload["memory_is_low"] = memory.IsLowMemory;
    }
}
