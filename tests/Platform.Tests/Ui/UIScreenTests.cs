/*
 * Tests which callback a screen gets when its loading succeeds, fails or is cancelled. SetIntent
 * starts the load, the test ends the task by hand, and a frame lets the screen react.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class UIScreenTests
{
    sealed class Page : UIScreen<EmptyIntent>
    {
        public TaskCompletionSource Load { get; } = new();

        /// <summary>
        /// Callbacks append here, so a second or a wrong one would show in the text.
        /// </summary>
        public string Ended { get; private set; } = "";

        protected override Task LoadScreenAsync() => Load.Task;

        protected override void OnScreenLoaded() => Ended += "loaded";

        protected override void OnScreenLoadFailed() => Ended += "failed";
    }

    [Fact]
    public void A_screen_hears_how_its_loading_ended_unless_it_was_called_off()
    {
        // The failing load throws an IOException, which the host must expect.
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        Assert.Equal("loaded", End(load => load.SetResult()));
        Assert.Equal("failed", End(load => load.SetException(new IOException("no file"))));
        Assert.Equal("", End(load => load.SetCanceled()));

        string End(Action<TaskCompletionSource> end)
        {
            var page = new Page();
            page.SetIntent(null);
            Assert.Equal("", page.Ended);
            end(page.Load);
            host.Frame(0);
            return page.Ended;
        }
    }
}
