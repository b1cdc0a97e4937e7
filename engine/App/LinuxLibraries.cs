using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Two libraries under SDL have manners that do not fit a game: on the first refused request the one for the display
/// ends the process, and without a sound card the one for the sound fills the terminal. SDL reports both failures itself.
/// </summary>
static unsafe partial class LinuxLibraries
{
    public static void Quieten()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            XSetErrorHandler(&Ignore);
            snd_lib_error_set_handler(&Ignore);
        }
        catch (DllNotFoundException)
        {
            // Then SDL does without it too.
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint first, nint second) => 0;
}
