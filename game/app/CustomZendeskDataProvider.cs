/*
 * Extends the fields and credentials of the base provider for help requests. Initialize registers
 * this object with the ZendeskManager, together with an analytics delegate. GetFields then reads
 * payments, level and configuration anew at each call, so a request carries the state of that
 * moment.
 */
using System.Globalization;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Adds to a request for help what the player has paid and played.</summary>
public sealed class CustomZendeskDataProvider(
    ILiveOpsManager liveOpsManager, LocalIAPTransactionHistory history, IRecords records, ITileGameChapterLevelManager chapterLevelManager) : BaseZendeskDataProvider, IInitializable
{
    public void Initialize() => (ZendeskManager.Current.DataProvider, ZendeskManager.Current.AnalyticsDelegate) = (this, new CustomZendeskAnalyticsDelegate());

    public override Dictionary<string, string> GetFields()
    {
        var fields = base.GetFields();
        fields["is_payer"] = history.LastTransactionPrice > 0 ? "true" : "false";
        // The invariant culture keeps dates and decimal points alike, whatever language the device
        // uses.
        fields["Last Transaction Date"] = ((DateTime)history.LastTransactionDate).ToString(CultureInfo.InvariantCulture);
        fields["Last Transaction Price"] = ((float)history.LastTransactionPrice).ToString(CultureInfo.InvariantCulture);
        fields["Total Transaction Value"] = ((float)history.TotalTransactionValue).ToString(CultureInfo.InvariantCulture);
        fields["Game Config ID"] = AnalyticsText.Of(chapterLevelManager.ChaptersConfigId);
        fields["Current Level Hash"] = records.LastLevelPlayedHash ?? "";
        // Without variants the field is left out, not sent empty.
        if (liveOpsManager.AbVariantsIds is { } variants) fields["A/B Variant IDs"] = string.Join(", ", variants);
        return fields;
    }

    public override UserCredentials GetUserCredentials()
    {
        var credentials = base.GetUserCredentials();
        // Only a missing name is replaced; the other credentials stay as the base gave them.
        return string.IsNullOrEmpty(credentials.UserName) ? credentials with { UserName = "Mobile App User" } : credentials;
    }
}
