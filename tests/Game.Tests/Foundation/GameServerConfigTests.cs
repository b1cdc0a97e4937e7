/*
 * Checks that the start compares the environments of the game server and of the live ops, both
 * overridden through preferences that hold the enum as a number.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class GameServerConfigTests
{
    [Theory]
    [InlineData(ServerEnvironment.Staging, 0)]
    [InlineData(ServerEnvironment.Production, 1)]
    public void Both_servers_must_belong_to_one_environment(ServerEnvironment liveOps, int errors)
    {
        using var host = new TestHost();
        Assert.False(GameServerConfigLoadHelper.IsStaging());
        host.App.Preferences.Set("KVQ_GameServer_EnvironmentOverride", (int)ServerEnvironment.Staging);
        host.App.Preferences.Set("KVQ_LiveOps_EnvironmentOverride", (int)liveOps);
        Assert.True(GameServerConfigLoadHelper.IsStaging());

        new GameServerConfigLoadHelper().Initialize();

        // Staging with Production must log exactly one warning or error, and a matching pair none.
        Assert.Equal(errors, host.Log.Count(line => line.Kind is LogKind.Error or LogKind.Warning));
    }
}
