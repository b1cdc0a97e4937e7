using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class AllTemplatesTests
{
    [Fact]
    public void Every_template_hands_its_parts_to_the_code()
    {
        using var host = new TestHost();
        host.Frame(0);

        // The scene has the camera, which is no part of this tree.
        Assert.Equal(["MainGame.Template: GameBackgroundView.GameCamera"], TemplateCheck.FindForgotten(typeof(MainGame).Assembly));
        Assert.Empty(TemplateCheck.FindForgotten(typeof(UIScreen<>).Assembly));
    }
}
