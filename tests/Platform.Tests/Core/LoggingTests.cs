/*
 * Checks the prefix, the level and the sources of the level for the two ways of logging: loggers
 * from LoggerFactory, and the plain Logger with its named groups. Both share one level. At the
 * start it may be set by a launch argument or, failing that, by the remote configuration.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Tests;

public class LoggingTests
{
    /// <summary>
    /// A tag of white space is left out, the type name follows in angle brackets, and without
    /// either there is no prefix, not even a space.
    /// </summary>
    [Theory]
    [InlineData("[KVQSDK][GameServer] ", null, "KVQSDK", " ", "GameServer")]
    [InlineData("[KVQSDK]<Sink> ", "Sink", "KVQSDK")]
    [InlineData("", null)]
    public void Tags_stand_before_each_message(string prefix, string? typeName, params string[] tags) =>
        Assert.Equal(prefix, LoggerFactory.CreateFullPrefix(tags, typeName));

    [Fact]
    public void Only_levels_that_are_on_have_a_handler()
    {
        using var host = new TestHost();
        LoggerFactory.Default.Settings.LogLevel = Logging.LogLevel.Warning;
        var logger = LoggerFactory.Default.GetLogger("Ads");

        // A level that is off is null instead of a silent object, so callers have to allow for
        // null.
        Assert.Null(logger.Info);
        Assert.Null(logger.Verbose);
        logger.Error!.Log("a");
        logger.Warning!.Log("b");
        Assert.Equal(["[Ads] a"], host.Texts(LogKind.Error));
        Assert.Equal(["[Ads] b"], host.Texts(LogKind.Warning));
    }

    [Fact]
    public void The_plain_log_shares_the_level_and_its_groups_can_be_silenced()
    {
        using var host = new TestHost();
        Logger.LogLevel = LogLevel.Warning;
        Assert.Equal(Logging.LogLevel.Warning, LoggerFactory.Default.Settings.LogLevel);

        Logger.Log("a");
        Logger.LogWarning("b");
        Logs.LogGroup("Shop").Warning!.Log("c");
        // Groups are kept by name: the next lookup of "Shop" meets the same switch, and "Push" is
        // untouched.
        Logs.LogGroup("Shop").Enabled = false;
        Assert.Null(Logs.LogGroup("Shop").Warning);
        Assert.NotNull(Logs.LogGroup("Push").Warning);
        Assert.Equal(["b", "[Shop] c"], host.Texts(LogKind.Warning));

        // Logging cannot be turned off entirely; None is taken as Error.
        Logger.LogLevel = LogLevel.None;
        Assert.Equal(LogLevel.Error, Logger.LogLevel);
    }

    [Fact]
    public void The_launch_argument_holds_over_the_remote_level()
    {
        using var host = new TestHost();
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => a[0] is "kvqloglevel" ? "INFO" : null };
        // Set before the start, because the level is read while the platform starts.
        SDK.RemoteConfig.SetLocalOverrides("""{"debug": {"log_level": "error"}}""");
        host.StartPlatform();

        Assert.Equal(Logging.LogLevel.Info, LoggerFactory.Default.Settings.LogLevel);
        Assert.Contains("[KVQSDK] Using --kvqloglevel override \"INFO\"", host.Texts(LogKind.Info));
    }

    /// <summary>
    /// Remote names have to be in lower case: "Verbose" is unknown and falls back to Error, while
    /// an empty text leaves the level as it was. The launch argument, by contrast, takes "INFO".
    /// </summary>
    [Theory]
    [InlineData("verbose", Logging.LogLevel.Verbose)]
    [InlineData("Verbose", Logging.LogLevel.Error)]
    [InlineData("", Logging.LogLevel.Warning)]
    public void The_remote_configuration_sets_the_level_at_the_start(string remote, Logging.LogLevel level)
    {
        using var host = new TestHost();
        LoggerFactory.Default.Settings.LogLevel = Logging.LogLevel.Warning;
        SDK.RemoteConfig.SetLocalOverrides($$$"""{"debug": {"log_level": "{{{remote}}}"}}""");
        host.StartPlatform();

        Assert.Equal(level, LoggerFactory.Default.Settings.LogLevel);
    }
}
