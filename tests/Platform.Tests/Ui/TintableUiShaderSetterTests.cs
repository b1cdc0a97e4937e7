/*
 * Tests that two images can share one shader and still keep their own colours. Both are drawn side
 * by side, and one pixel is read from each half of each image.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class TintableUiShaderSetterTests
{
    [Fact]
    public void Images_with_one_shader_have_two_colours_of_their_own()
    {
        using var host = new TestHost();
        var shader = new Shader("Halves", "vec4 shade() { return uv.y < 0.5 ? _LightColor : _DarkColor; }")
        {
            Defaults = new ShaderValues().Set("_DarkColor", Color.Black).Set("_LightColor", Color.White),
        };
        var (red, green, blue) = (new Color(1, 0, 0), new Color(0, 1, 0), new Color(0, 0, 1));
        Show(x: -100, red, green);
        Show(x: 100, green, blue);
        host.Frame(0.1);

        var picture = host.Draw();
        var (x, y) = (picture.Size.X / 2, picture.Size.Y / 2);
        // The images are 200 wide and centred at -100 and 100, so they meet in the middle. The
        // smaller picture y shows the light colour. Green is light on the left but dark on the
        // right, so shared values would fail.
        Assert.Equal([green, red, blue, green], new[] { picture[x - 9, y - 9], picture[x - 9, y + 9], picture[x + 9, y - 9], picture[x + 9, y + 9] });

        void Show(float x, Color dark, Color light) => host.Show(new Template<Image>(image => new("Button")
        {
            Box = { Position = new(x, 0), Size = new(200) },
            Components = [image, new TintableUiShaderSetter { BodyImage = image, ButtonShader = shader, DarkColor = dark, LightColor = light }],
        }));
    }
}
