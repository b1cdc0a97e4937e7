/*
 * Tests that a particle is drawn at its object's place with the tile that fits its age. The sheet
 * has one pixel per tile, white for the first and blue for the rest, and red particles turn these
 * into red and black.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class UiParticleRendererTests
{
    [Fact]
    public void Particles_show_their_part_of_a_sheet_where_they_are()
    {
        using var host = new TestHost();
        host.Frame(0);
        var sheet = new Texture(4, 2);
        sheet.SetPixels([.. Enumerable.Range(0, 8).Select(i => i == 0 ? Color.White : new Color(0, 0, 1))]);
        var sparkles = new Particles { Settings = new() { Burst = 1, Speed = (0, 0), Lifetime = (1, 1), Size = (100, 100), Sheet = (4, 2, 1), Colors = [new(1, 0, 0)] } };
        var o = new SceneObject("Sparkles") { Box = { Size = new(50), Position = new(200, 0) }, Components = [sparkles, new UiParticleRenderer { Texture = sheet }] };
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [new Canvas()], Children = [o] });
        sparkles.Play();

        // The fifth of eight tiles is the lower left one.
        host.Frame(0.3);
        host.Frame(0.3);
        // After 0.6 of a 1 second life, 0.6 x 8 = 4.8 picks index 4, the white pixel. At 0.7 it is
        // 5.6, so index 5, a blue one.
        Assert.Equal(1, host.Draw()[370, 480].R, 1);
        host.Frame(0.1);
        Assert.Equal(Color.Black, host.Draw()[370, 480]);
    }
}
