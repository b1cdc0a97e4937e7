using Engine;

namespace Halvark;

/// <summary>Looks once a second how the internet is reached. A look takes far longer than a tap may spend on its events.</summary>
sealed class ConnectionWatch
{
    public ConnectionWatch()
    {
        FirstLook = Look();
        Watch().Forget();
    }

    public static ConnectionWatch Shared => App.Share<ConnectionWatch>();

    public Task FirstLook { get; }

    public Connection Connection { get; private set; } = Connection.LocalNetwork;

    public bool IsOffline => Connection == Connection.None;

    async Task Watch()
    {
        while (true)
        {
            await Wait.Seconds(1);
            await Look();
        }
    }

    Task Look()
    {
        var web = App.Current.Web;
        return App.Current.Background.Do(() => Connection = web.Connection);
    }
}
