namespace Halvark;

sealed class MemoryInfoDecorator : IAnalyticsDecorator
{
    public void DecorateEvent(AnalyticsEvent e)
    {
        var memory = MemoryPlugin.GetMemoryInfo();
        e.Payload.Add("memory_total", memory.TotalMemoryMb);
        e.Payload.Add("memory_available", memory.AvailableMemoryMb);
        e.Payload.Add("memory_is_low", memory.IsLowMemory);
    }
}
