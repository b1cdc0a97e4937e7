using Engine;

namespace Tiles;

/// <summary>Gives the console to those who test the game, as soon as the server says that the player is one of them.</summary>
public sealed class DebugConsoleActivator(IGameServer gameServer) : IInitializable
{
    DebugConsole? console;

    public void Initialize()
    {
        ShowToTesters();
        gameServer.RegisterInitCallHandler(_ => ShowToTesters());
    }

    void ShowToTesters()
    {
        if (console != null || !gameServer.DebugMode) return;
        console = DebugConsole.Template.Create();
        App.Current.Scenes.Lasting.Root.Add(console.Object);
    }
}
