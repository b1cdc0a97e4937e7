/*
 * Draws the Specimen scene and holds it to two promises: few draw calls and no memory allocated
 * per frame.
 */
namespace Engine.Tests;

public class SpecimenTests
{
    /// <summary>The picture lies beside the test program, in case someone wants to see it.</summary>
    [Fact]
    public void It_is_drawn_in_few_calls()
    {
        using var host = new TestHost();
        host.Start(Specimen.Recipe);
        // After one second the notice is in its pause, which lasts from 0.4 to 1.4 seconds, so the
        // card is fully open in the picture.
        host.Advance(1);
        var picture = host.Draw();
        picture.Save(Path.Combine(AppContext.BaseDirectory, "pictures", "specimen.png"));

        Assert.InRange(Ambient.Get<Renderer>().DrawCalls, 1, 5);
        Assert.Equal(Color.Parse("#2A8FA8"), picture[3, 955]);
        Assert.True(picture[100, 860].R > 0.9f, "The notice has opened.");
    }

    [Fact]
    public void Frames_make_no_garbage()
    {
        using var host = new TestHost(new() { View = new(54, 96) });
        host.Start(Specimen.Recipe);
        Offscreen.Play(Ambient.Get<Renderer>(), host.App.Screen.Size, draw =>
        {
            // The first second is a warm-up, so what is allocated once does not count. The 300
            // measured frames last five seconds, enough for three rounds of the notice and all 100
            // counter texts.
            Play(60);
            Assert.Equal(0, Garbage.Of(() => Play(300)));

            void Play(int frames)
            {
                for (var i = 0; i < frames; i++)
                {
                    host.Frame(1 / 60.0);
                    draw();
                }
            }
        });
    }
}
