/*
 * Checks the fields that go along with a request for help, read from the support data provider of
 * a running game before and after a payment and inside a level.
 */
using Halvark;

namespace Tiles.Tests;

public class SupportDataTests
{
    [Fact]
    public void A_request_for_help_tells_what_was_paid_and_played()
    {
        using var game = new RunningGame();
        Assert.Equal("false 0", Paid());
        game.Get<LocalIAPTransactionHistory>().LastTransactionPrice.Value = 4.99f;
        // Setting the last price is enough to turn is_payer to true.
        Assert.Equal("true 4.99", Paid());

        game.OpenLevel();
        var fields = ZendeskManager.Current.DataProvider.GetFields();
        Assert.Equal(game.Get<IGameModel>().Level!.Hash, fields["Current Level Hash"]);
        Assert.Equal($"{game.Get<ITileGameChapterLevelManager>().ChaptersConfigId}", fields["Game Config ID"]);
        // Without variants the field is missing altogether, not left blank.
        Assert.DoesNotContain("A/B Variant IDs", fields.Keys);
        Assert.Equal("Mobile App User", ZendeskManager.Current.DataProvider.GetUserCredentials().UserName);

        static string Paid()
        {
            var fields = ZendeskManager.Current.DataProvider.GetFields();
            return $"{fields["is_payer"]} {fields["Last Transaction Price"]}";
        }
    }
}
