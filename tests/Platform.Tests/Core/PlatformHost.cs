/*
 * Extends TestHost with what the platform tests share: starting the SDK from an installer,
 * scripting the server's answers and reading the log by kind.
 */
using Engine;

namespace Halvark.Tests;

static class PlatformHost
{
    public const string Server = "https://production.invalid/api/v4";

    /// <summary>Starts the platform like the program does: while the project is put together.</summary>
    public static TestHost StartPlatform(this TestHost host)
    {
        host.Start(new("Project", _ => new Project()));
        return host;
    }

    /// <summary>
    /// Answers are given in order and the last one repeats: after (500, Accepted) every further
    /// request is accepted. At least one is needed.
    /// </summary>
    public static void Answer(this TestHost host, string endpoint, params WebAnswer[] answers)
    {
        var next = 0;
        host.Web.On("POST", Server + endpoint, _ => answers[Math.Min(next++, answers.Length - 1)]);
    }

    public static IEnumerable<string> Texts(this TestHost host, LogKind kind) => host.Log.Where(line => line.Kind == kind).Select(line => line.Text);

    sealed class Project : IInstaller
    {
        public void Install(Container container) => SDK.Init();
    }
}
