using Halvark;

namespace Desktop;

/// <summary>The system's own questions.</summary>
sealed class Dialogs : IDesktopPlugin
{
    public void Register(Plugins plugins) =>
        plugins["com.halvark.NativePopup"] = new() { ["ShowPopup"] = a => Dialog.Show((string)a[0]!, (string)a[1]!, (string)a[2]!, (string?)a[3]) };
}
