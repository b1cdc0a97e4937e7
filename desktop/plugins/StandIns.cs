using Engine;

namespace Desktop;

/// <summary>What a phone and the maker's servers give the game, and a desktop has not.</summary>
static class StandIns
{
    /// <summary>To be called once the application exists and before it runs.</summary>
    public static void Start(string[] launchArguments)
    {
        var arguments = new LaunchArguments(launchArguments);
        var server = BackgroundStart.Run(arguments, App.Current.Content.Folder, App.Current.Files);
        DesktopPlugins.Register(arguments, () => server.Result?.Address);
        DropOldDownloads(server).Forget();
    }

    static async Task DropOldDownloads(Task<LoopbackServer?> server)
    {
        if (await server is { } own) OldDownloads.Drop(own.Address);
    }
}
