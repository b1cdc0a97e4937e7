/*
 * Registers one template under an address and an id and looks it up both ways; unknown names give
 * null and no exception.
 */
namespace Engine.Tests;

public class AssetsTests
{
    static readonly Template<Image> Picture = new(image => new("Picture") { Components = [image] });

    [Fact]
    public void Things_are_found_by_address_and_addresses_by_id()
    {
        using var host = new TestHost();
        host.Frame(0);
        var assets = host.App.Assets;
        assets.Register("Screen_Tutorial", () => Picture, id: "4f1c");
        Assert.Equal("Screen_Tutorial", assets.AddressOf("4f1c"));
        Assert.Same(Picture, host.Complete(assets.Load("Screen_Tutorial"))!.Value);
        Assert.Null(assets.AddressOf("other"));
        Assert.Null(assets.Get("other"));
        // Loading something unknown completes with null, so callers have to check the result.
        Assert.Null(host.Complete(assets.Load("other")));
    }
}
