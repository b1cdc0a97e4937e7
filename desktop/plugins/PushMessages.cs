using Halvark;

namespace Desktop;

/// <summary>No push service reaches a desktop.</summary>
sealed class PushMessages : IDesktopPlugin
{
    public void Register(Plugins plugins) => plugins["com.halvark.PushTokenUtils"] = new() { ["getPushToken"] = _ => null };
}
