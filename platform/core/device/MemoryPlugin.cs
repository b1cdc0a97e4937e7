/*
 * Asks a plugin, and gives zeros and no low-memory flag where none answers.
 */
namespace Halvark;

public static class MemoryPlugin
{
    public static MemoryInfo GetMemoryInfo() =>
        Plugins.Call<MemoryInfo>("com.halvark.MemoryPlugin", "getMemoryInfo") ?? new(0, 0, false);
}
