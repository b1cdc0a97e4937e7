/*
 * Checks the Inventory, which keeps item counts as JSON in the preferences and tells subscribers
 * about changes. To see what was really stored, the tests make a second Inventory on the same
 * preferences, or write odd text there before making the first. The last test covers
 * TilesInventoryConverter, which moves counts from the older separate preferences into the
 * inventory.
 */
using Engine;

namespace Tiles.Tests;

public class InventoryTests
{
    [Fact]
    public void Items_are_counted_told_and_kept()
    {
        using var host = new TestHost();
        host.Frame(0);
        var inventory = new Inventory("main_inventory", host.App.Preferences);
        var changes = new List<(int, int)>();
        inventory.SubscribeCountChangedHandler("coins", (count, previous) => changes.Add((count, previous)));

        inventory.Add("coins", 30);
        Assert.True(inventory.Remove("coins", 10));
        // There are 20 coins now, so taking 21 is refused as a whole. Amounts of zero or less are
        // refused too, and none of these calls may tell the subscribers anything.
        Assert.False(inventory.Remove("coins", 21));
        Assert.False(inventory.Remove("coins", 0));
        inventory.Add("coins", -5);
        // Each pair is the new count, then the one before.
        Assert.Equal([(30, 0), (20, 30)], changes);
        Assert.Equal("""{"models":{"coins":{"itemId":"coins","count":20}}}""", host.App.Preferences.Get("main_inventory", null));

        host.Frame(0.1);
        using var next = host.Restart(killed: true);
        next.Frame(0);
        Assert.Equal(20, new Inventory("main_inventory", next.App.Preferences).GetItemCount("coins"));
    }

    /// <summary>
    /// The texts fail in different ways: no JSON at all, no models, models of the wrong type, and a
    /// count below zero. Each must give 0 and leave the inventory usable.
    /// </summary>
    [Theory]
    [InlineData("no json")]
    [InlineData("{}")]
    [InlineData("""{"models":null}""")]
    [InlineData("""{"models":[]}""")]
    [InlineData("""{"models":{"coins":{"itemId":"coins","count":-3}}}""")]
    public void What_cannot_be_read_counts_as_nothing(string stored)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        host.App.Preferences.Set("main_inventory", stored);
        Assert.Equal(0, new Inventory("main_inventory", host.App.Preferences).GetItemCount("coins"));
    }

    /// <summary>
    /// The last number is valid JSON but greater than int.MaxValue, 2147483647.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("""{"itemId":null,"count":1}""")]
    [InlineData("""{"itemId":"item_revive","count":"many"}""")]
    [InlineData("""{"itemId":"item_revive","count":99999999999}""")]
    public void An_odd_item_costs_only_itself(string odd)
    {
        using var host = new TestHost();
        host.Frame(0);
        // The odd item stands first, so reading has to go on past it to find the coins. The blanks
        // between the closing braces are needed: in a string with two dollar signs, two braces in
        // a row would not count as text.
        host.App.Preferences.Set("main_inventory", $$"""{"models":{"item_revive":{{odd}} ,"coins":{"itemId":"coins","count":20} } }""");

        var inventory = new Inventory("main_inventory", host.App.Preferences);

        Assert.Equal((20, 0), (inventory.GetItemCount("coins"), inventory.GetItemCount("item_revive")));
    }

    [Fact]
    public void A_text_that_cannot_be_read_is_put_aside_and_a_count_never_turns_over()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        host.App.Preferences.Set("main_inventory", "no json");
        var inventory = new Inventory("main_inventory", host.App.Preferences);
        inventory.Add("coins", int.MaxValue);
        inventory.Add("coins", 5);

        // Adding 5 to the greatest int would wrap round to a negative number, so the count stops
        // at the maximum.
        Assert.Equal(int.MaxValue, inventory.GetItemCount("coins"));
        // The unreadable text is kept under a second key, since the next save overwrites the first
        // one.
        Assert.Equal("no json", host.App.Preferences.Get("main_inventory_damaged", null));
    }

    /// <summary>
    /// Version 0 marks an installation whose items have not been moved yet. From 1 on, the old
    /// preferences are left alone even if they still hold 250.
    /// </summary>
    [Theory]
    [InlineData(0, 250)]
    [InlineData(1, 0)]
    [InlineData(2, 0)]
    public void Old_installations_bring_their_items_once(int version, int coins)
    {
        using var host = new TestHost();
        host.Frame(0);
        var preferences = host.App.Preferences;
        preferences.Set("inventory_version", version);
        preferences.Set("coins", 250);
        preferences.Set("powerup_undo", -2);

        // The second round is the next start of the program. It must find 250 and not 500.
        for (var start = 0; start < 2; start++)
        {
            var inventory = new Inventory("main_inventory", preferences);
            _ = new TilesInventoryConverter(inventory, preferences);
            Assert.Equal((coins, 0), (inventory.GetItemCount("coins"), inventory.GetItemCount("powerup_undo")));
        }

        // The version ends as 1 from all three starting values, 2 included.
        Assert.Equal(1, preferences.Get("inventory_version", 0));
    }
}
