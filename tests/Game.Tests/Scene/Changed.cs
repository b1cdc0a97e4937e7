using Engine;

namespace Tiles.Tests;

/// <summary>A composition in which a test puts other services in place of some.</summary>
sealed class Changed(IInstaller installer, Action<Container> change) : IInstaller
{
    public void Install(Container container)
    {
        installer.Install(container);
        change(container);
    }
}
