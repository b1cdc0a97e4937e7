/*
 * Checks the arithmetic of sales and how an offer displays it. The first tests call the converters
 * for quantities, percentages and price texts directly with small inputs. The later ones build
 * scene objects by hand, since the components under test read their neighbours in the scene: the
 * separator is run by a frame of the host, while the reward rows are filled by calling Populate.
 */
using System.Globalization;
using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles.Tests;

public class SaleTests
{
    /// <summary>
    /// Percents are the whole amount, not the extra: 150 turns 100 into 150, while 0 or null leaves
    /// it unchanged. 7 at 150 percent is 10.5, which becomes 10 when rounded down and 11 by the
    /// other two ways. An unknown name or a value that is no text rounds down, and a quantity
    /// beyond int ends at int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(100, 150, "round_down", 150)]
    [InlineData(100, 0, "round_down", 100)]
    [InlineData(100, null, null, 100)]
    [InlineData(7, 150, "round_down", 10)]
    [InlineData(7, 150, 3, 10)]
    [InlineData(7, 150, "math_round", 11)]
    [InlineData(7, 150, "round_up", 11)]
    [InlineData(7, 150, "by the moon", 10)]
    [InlineData(99999999999, null, null, int.MaxValue)]
    public void A_sale_gives_more_by_its_own_rounding(long quantity, int? percents, object? rounding, int given)
    {
        using var host = new TestHost();
        var reward = new UserReward { Reward = new() { Quantity = quantity }, Metadata = new() { ["percents"] = percents, ["items_rounding_type"] = rounding } };
        Assert.Equal(given, SaleRewardsConverter.GetRewardQuantity(reward));
    }

    /// <summary>
    /// From 4 to 3 is a cut of 25 percent. From 8 to 3 it is 62.5, midway between two steps, and
    /// gives 60. A current price of 0 counts as no cut, not as 100 percent.
    /// </summary>
    [Theory]
    [InlineData(4.99, 9.99, 50)]
    [InlineData(3, 4, 25)]
    [InlineData(3, 8, 60)]
    [InlineData(0, 5, 0)]
    public void A_price_cut_comes_in_steps_of_five(float current, float old, int percent) =>
        Assert.Equal(percent, ProductMetadataExt.GetPriceCutPercent(current, old));

    [Fact]
    public void Prices_have_the_sign_of_their_currency_or_its_code()
    {
        // Number formatting in .NET follows the current culture, so it is fixed before texts with
        // a decimal point are compared.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal("$1.50", new StoreProductMetadata(1.5m, "USD").GetLocalizedPriceWithIsoCode());
        Assert.Equal("CHF 12.00", new StoreProductMetadata(12, "CHF").GetLocalizedPriceWithIsoCode());
    }

    [Theory]
    [InlineData(true, true, 125)]
    [InlineData(false, true, 170)]
    [InlineData(true, false, 170)]
    public void A_line_parts_the_coins_of_an_offer_from_other_items(bool hasCoins, bool hasOthers, float width)
    {
        using var host = new TestHost();
        host.Frame(0);
        var (coins, line, grid) = (new SceneObject("Coins") { Active = hasCoins }, new SceneObject("Line"), new Grid());
        // The inactive "Shuffle" must not count as another item. Putting the grid among the
        // components also gives it the Object that is used as a child of the offer below.
        _ = new SceneObject("Rewards") { Components = [grid], Children = [new("Undo") { Active = hasOthers }, new("Shuffle") { Active = false }] };
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Offer")
        {
            Components = [new SalePopupSeparator { CoinContainer = coins, RewardContainer = grid, LineSeparator = line }],
            Children = [coins, line, grid.Object],
        });
        host.Frame(0.1);
        // The line shows only when coins and another active item are both there; then the cells
        // narrow from 170 to 125, and their height stays 90.
        Assert.Equal((hasCoins && hasOthers, new(width, 90)), (line.Active, grid.CellSize));
    }

    [Fact]
    public void An_offer_shows_what_it_holds_now_and_before()
    {
        using var host = new TestHost();
        host.Frame(0);
        var item = new ShopItem
        {
            SaleType = SaleType.MoreValue,
            Sale = new() { Percents = 125 },
            ItemProduct = new() { ItemContent = [new() { ItemType = "coins", Quantity = 1000 }] },
        };
        var (now, before) = (Row(new TileRewardOfferContainerComponent()), Row(new TilePreviousRewardContainerComponent()));

        // 125 percent of 1000 is 1,250. The same rows are then filled again without a sale, so
        // Populate must also undo what the earlier call left visible.
        Assert.Equal(("1,250", "1,000"), (Shown(now, item), Shown(before, item)));
        Assert.Equal(("1,000", ""), (Shown(now, With(SaleType.None)), Shown(before, With(SaleType.None))));

        ShopItem With(SaleType sale) => new() { SaleType = sale, ItemProduct = item.ItemProduct };

        static T Row<T>(T part) where T : BaseOfferContainerComponent
        {
            _ = new SceneObject("Row") { Components = [part], Children = [Item("coins"), Item("power_up_undo")] };
            return part;
        }

        static SceneObject Item(string type) => new(type) { Components = [new TileRewardsItemComponent { RewardType = type }, new Label()] };

        // Joins the texts of the active children, so a "power_up_undo" that the item does not hold
        // would show up as extra text if it stayed active. A hidden row gives an empty text.
        static string Shown(BaseOfferContainerComponent part, ShopItem item)
        {
            part.Populate(item, Fake.Of<ILiveOpsProcessDelegate>());
            return part.Object.Active ? string.Join(" ", part.Object.Children.Where(child => child.Active).Select(child => child.Get<Label>()!.Text)) : "";
        }
    }
}
