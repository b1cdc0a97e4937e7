using Engine;

namespace Halvark.Tests;

public class StartTests
{
    [Fact]
    public void A_second_start_is_refused_and_changes_nothing()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        SDK.Init();
        SDK.Init();
        host.Advance(2);

        Assert.Single(host.Log, line => line.Text == "[KVQSDK] Already initialized");
        Assert.Equal(1, SDK.Stats.AppStartCount);
        Assert.Equal(1, SDK.Stats.SessionCount);
    }
}
