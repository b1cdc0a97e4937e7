using Halvark;

namespace Desktop;

/// <summary>Answers for plugins of a phone with what a desktop knows. Every class of this kind is found at the start.</summary>
interface IDesktopPlugin
{
    void Register(Plugins plugins);
}
