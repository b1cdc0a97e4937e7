/*
 * Checks small helpers one by one: weighted choice, ordinals, mail links, the support mail,
 * validation with prefixes and the opening of web links. Those that open links are judged by the
 * list of opened links on the TestHost.
 */
using Engine;

namespace Halvark.Tests;

public class UtilitiesTests
{
    [Fact]
    public void Weights_share_the_range_and_a_boundary_belongs_to_the_later_value()
    {
        var letters = new WeightedRandom<string>(seed: 1);
        Assert.Null(letters.GetRandomValue());
        letters.AddWeightedValue(1, "a");
        letters.AddWeightedValue(0, "never");
        letters.AddWeightedValue(3, "b");

        // The weights add up to 4, so "a" has the range from 0 up to 0.25 and "b" the rest. A
        // weight of 0 has no width and cannot be chosen.
        Assert.Equal(("a", "b"), (letters.At(0.2499), letters.At(0.25)));
    }

    [Fact]
    public void Ordinals_know_their_exceptions() =>
        Assert.Equal("0th 1st 2nd 3rd 4th 11th 12th 13th 21st 111th 112th",
            string.Join(' ', new[] { 0, 1, 2, 3, 4, 11, 12, 13, 21, 111, 112 }.Select(number => number.GetOrdinal())));

    [Fact]
    public void Mails_carry_only_what_they_were_given()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        EmailHelper.SendEmail("help@example.com", "", "Hi there");
        EmailHelper.SendEmail("help@example.com", "A+B", "C&D");

        // An empty subject is left out altogether. "+" and "&" are escaped, as a bare "&" would
        // begin a new field.
        Assert.Equal(["mailto:help@example.com?body=Hi%20there", "mailto:help@example.com?subject=A%2BB&body=C%26D"], host.OpenedLinks);
    }

    [Fact]
    public void The_support_mail_tells_about_the_device_and_other_links_are_refused()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        SupportConfig.Instance.SendEmailToSupport();
        // The file address must not be opened, which leaves the mail as the single link below.
        new SupportConfig { PrivacyPolicyUrl = "file:///etc/passwd" }.OpenPrivacyPolicyUrl();

        var mail = Uri.UnescapeDataString(Assert.Single(host.OpenedLinks));
        Assert.StartsWith($"mailto:{SupportConfig.Instance.SupportEmail}?subject={SupportConfig.Instance.DefaultEmailTitle}&body=\n\n\n___", mail);
        Assert.Contains($"\nUser: {SDK.GameServer.ExternalId}\n", mail);
        Assert.Contains("\nScreen: 540x960 ", mail);
    }

    [Fact]
    public void Faults_carry_the_path_of_their_member()
    {
        var result = new Slots("Ads", new("Banner", null)).Validate();

        // The outer name stands before the inner fault only, and the prefix is empty again
        // afterwards.
        Assert.Equal(["Ads is wrong", "Ads: Banner is wrong"], result.Errors);
        Assert.Equal("", result.Prefix);
    }

    sealed record Slots(string Name, Slots? Inner) : IValidatable
    {
        public void Validate(ValidationResult result)
        {
            result.AddError($"{Name} is wrong");
            Inner?.ValidateWithPrefix(result, Name);
        }
    }

    /// <summary>
    /// Only absolute http and https addresses pass, whatever the case of the scheme.
    /// </summary>
    [Theory]
    [InlineData("https://halvark.example/a?b=c", true)]
    [InlineData("HTTP://halvark.example", true)]
    [InlineData("mailto:a@halvark.example", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("halvark.example", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Of_what_a_server_sends_only_addresses_of_the_web_are_opened(string? url, bool opens)
    {
        using var host = new TestHost();
        host.Frame(0);

        Assert.Equal(opens, WebLink.Open(url));
        Assert.Equal(opens ? 1 : 0, host.OpenedLinks.Count);
    }
}
