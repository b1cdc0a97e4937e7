namespace Halvark;

/// <summary>In bytes, or in MiB where the name says so.</summary>
public sealed record MemoryInfo(long TotalMemory, long AvailableMemory, bool IsLowMemory)
{
    public long TotalMemoryMb => TotalMemory >> 20;

    public long AvailableMemoryMb => AvailableMemory >> 20;
}
