/*
 * Checks how ZendeskManager turns a text of field names and numbers into values for the desk, and
 * that it recovers when the desk throws. FailingDesk takes the place of the real desk and counts
 * the attempts.
 */
using Engine;

namespace Halvark.Tests;

public class SupportTests
{
    [Fact]
    public void Fields_get_the_numbers_of_the_desk()
    {
        using var host = new TestHost();
        var fields = new Dictionary<string, string> { ["Device"] = "phone", ["Subject"] = "of the player", ["OS"] = "10", ["Spare"] = "x" };

        // Device and Spare survive, and the extra part after Spare's 9 is ignored. Subject is left
        // out although it has a value and a number; the other lines lack a valid number, a known
        // field or a comma. Both kinds of line ending occur.
        var values = ZendeskManager.Current.ParseCustomFields("Subject,1\r\nDevice,1003\r\nOS,no number\nUnknown,7\nhalf a line\n\nSpare,9,more", fields);

        Assert.Equal(new() { [1003] = "phone", [9] = "x" }, values);
    }

    [Fact]
    public void A_desk_that_fails_can_be_opened_again()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.StartPlatform();
        var desk = new FailingDesk();
        ZendeskManager.Current.Desk = desk;
        ZendeskManager.OpenSupport();
        // The second call reaches the desk only if the first failure has not left it marked as
        // open.
        ZendeskManager.OpenHelpCenter();
        host.Frame(0.1);
        Assert.Equal((2, false), (desk.Opened, ZendeskManager.Current.IsZendeskOpen));
    }

    sealed class FailingDesk : ISupportDesk
    {
        public int Opened { get; private set; }

        public Task ShowHelpCenter(Func<SupportRequest> describe) => Fail();

        public Task ShowNewRequest(Func<SupportRequest> describe) => Fail();

        /// <summary>
        /// Throws at once instead of returning a failed task, after counting the attempt.
        /// </summary>
        Task Fail()
        {
            Opened++;
            throw new InvalidOperationException("The desk is closed.");
        }
    }
}
