/*
 * Checks drawn shapes by sampling colours from a rendered picture. Draw puts one object of 400 by
 * 400 units with the given components on a canvas, lets a frame pass and returns the pixels, which
 * Near compares with some tolerance. The object covers 200 pixels each way, so offsets from its
 * middle at (270, 480) run from -100 to 100.
 */
using Engine;

namespace Tiles.Tests;

/// <summary>Reads pixels around the middle of the view, which has half as many of them as canvas units.</summary>
public sealed class MeshEffectTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0);
    static readonly Color Green = new(0, 1, 0);
    static readonly Color Blue = new(0, 0, 1);

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gradient_runs_over_a_picture(bool isVertical)
    {
        var gradient = new Gradient(new(0, Red), new(0.25f, Green), new(0.5f, Blue), new(1, Blue));
        var picture = Draw(new Image(), new MultiplyGradientColor { GradientColor = gradient, IsVertical = isVertical });
        // Offset -100 is the start of the gradient and -50 is a quarter of the way. At -25, three
        // eighths, the colour is halfway between the green and the blue key.
        Near(Red, At(-100));
        Near(Green, At(-50));
        Near(new(0, 0.5f, 0.5f), At(-25));
        Near(Blue, At(50));

        // With IsVertical set the colours change along the first index, otherwise along the
        // second.
        Color At(int place) => isVertical ? picture[270 + place, 480] : picture[270, 480 + place];
    }

    [Fact]
    public void One_colour_makes_no_gradient()
    {
        var picture = Draw(new Image(), new MultiplyGradientColor { GradientColor = new(new ColorKey(0, Red)) });
        // A single key leaves the middle black, like a spot that nothing covers, instead of red.
        Near(Color.Black, picture[270, 480]);
    }

    [Fact]
    public void A_mirror_turns_the_sides_of_a_picture()
    {
        var texture = new Texture(2, 2);
        texture.SetPixels([Red, Green, Blue, Color.White]);
        var picture = Draw(new Image { Texture = texture }, new ImageMeshModifier { FlipHorizontal = true, FlipVertical = true });
        // Unflipped, red lies where both indexes are low and blue where only the second is high.
        // Both flips together move red to high and high, and blue to high and low.
        Near(Red, picture[270 + 90, 480 + 90]);
        Near(Blue, picture[270 + 90, 480 - 90]);
    }

    [Fact]
    public void Even_rays_of_a_burst_are_wider()
    {
        var burst = Draw(new StarburstGraphic { Segments = 4, Spacing = 0.2f, OddSpacing = 0.05f });

        // The rim of a pivot in the middle lies half the width away. The even rays are the upper and the lower one.
        Near(Color.White, burst[270, 480 + 60]);
        Near(Color.White, burst[270 + 60, 480]);
        // This spot and the next are equally far off the axis of their ray, about 23 degrees (25
        // across on 60 along). The wider ray still covers it, the narrower one does not.
        Near(Color.White, burst[270 + 25, 480 + 60]);
        Near(Color.Black, burst[270 + 60, 480 + 25]);
    }

    Picture Draw(params Component[] components)
    {
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(new SceneObject
        {
            Components = [new Canvas()],
            Children = [new("Picture") { Box = { Size = new(400, 400) }, Components = components }],
        });
        host.Frame(0.01);
        return host.Draw();
    }

    /// <summary>
    /// Sums the differences of the three channels; alpha is not compared.
    /// </summary>
    static void Near(Color expected, Color actual) =>
        Assert.True(MathF.Abs(expected.R - actual.R) + MathF.Abs(expected.G - actual.G) + MathF.Abs(expected.B - actual.B) < 0.1f, $"{actual}, not {expected}");
}
