/*
 * Checks where screen templates come from and how long they are kept. The first test asks a chain
 * of providers in which a theme goes before the usual assets; the second follows a loaded template
 * from its first request to its unloading. Notice and Card are the smallest screens that serve for
 * this, and Themes knows a single theme.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class ScreenTemplatesTests
{
    static readonly Template<Notice> Plain = new(notice => new("plain") { Components = [notice] });
    static readonly Template<Notice> Snowy = new(notice => new("snowy") { Components = [notice] });

    /// <summary>
    /// Shared with the provider under test, which reads the theme from it.
    /// </summary>
    readonly UiScreenPrefabIdProvider ids = new();

    [Fact]
    public void A_theme_counts_for_one_screen()
    {
        var templates = new UiScreenPrefabProviderFromProviders(
            [new UiScreenPrefabProviderFromAsset(new()), new UiScreenPrefabProviderFromAsset(new(Plain))], [new Themes()], ids);

        (ids.Id, ids.AssetBundleId) = ("winter", "7");
        // Id and bundle id are joined to "winter-7", the one key that Themes knows.
        Assert.Same(Snowy, templates.GetPrefabFor<Notice>());
        // The lookup before has used up the theme, so the same request now gives the plain
        // template.
        Assert.Same(Plain, templates.GetPrefabFor<Notice>());

        // One that this theme lacks looks as usual.
        ids.Id = "spring";
        Assert.Same(Plain, templates.GetPrefabFor<Notice>());
    }

    [Fact]
    public void A_template_that_is_loaded_for_its_screen_is_let_go_with_it()
    {
        using var host = new TestHost();
        host.Frame(0);
        var loads = 0;
        // The condition holds on each call; it is there to count the loads.
        host.App.Assets.Register("card", () => ++loads > 0 ? Card.Template : null!, id: "7");
        var addressables = new AddressablesManager(host.App.Assets);
        var addresses = new ScreenPrefabAddressContainer((nameof(Card), new("7")));
        var templates = new UiScreenPrefabProviderFromAddressables(addresses, addressables);
        var unloader = new ScreenUnloaderFromUnloaders([new ScreenUnloaderFromScreenPrefabAddressContainer(addresses, addressables)]);

        // Only Card has an address, so a Notice is not found and nothing is loaded.
        Assert.Null(templates.GetPrefabFor<Notice>());
        var card = templates.GetPrefabFor<Card>()!.Create();
        card.Inject(unloader, addressables);
        host.App.Scenes.Lasting.Root.Add(card.Object);
        // The card still lives, so this request must be served without a second load.
        templates.GetPrefabFor<Card>();
        Assert.Equal(1, loads);

        card.Object.Destroy();
        // Lets a frame pass after the destruction, so that the template is gone before the next
        // request has to load it anew.
        host.Frame(0);
        templates.GetPrefabFor<Card>();
        Assert.Equal(2, loads);
    }

    sealed class Notice : UIScreen<EmptyIntent>;

    sealed class Card : AddressableUiScreen<EmptyIntent>
    {
        public static readonly Template<Card> Template = new(card => new("card") { Components = [card] });
    }

    sealed class Themes : IUiScreenPrefabByIdProvider
    {
        /// <summary>
        /// The cast gives null for any screen but Notice, even under the right theme.
        /// </summary>
        public ITemplate<TScreen>? GetPrefabFor<TScreen>(string id) where TScreen : UIScreenWithoutIntent => id == "winter-7" ? Snowy as ITemplate<TScreen> : null;
    }
}
