/*
 * Reports to analytics which variant a player was assigned, with the install date as start and a
 * calculated end.
 */
using Halvark;

namespace Tiles;

public static class ClientSideExperimentAnalytics
{
    public static void LogTestAssignment(ClientExperimentConfig experiment, ClientExperimentVariant variant)
    {
        var start = SDK.Stats.InstallDate;
        var name = experiment.Name?.ToLowerInvariant();
        SDK.Analytics.LogEvent("Test_Assignment", name, $"{name}_{variant.Name?.ToLowerInvariant()}", null, null, new Dictionary<string, object?>
        {
            ["start_date"] = start,
            ["end_date"] = experiment.IsIndefinite ? null : CalculateEndDate(start, experiment.AllocationEnd, experiment.AllocationDurationHours),
        });
    }

    /// <summary>
    /// Returns the earlier of two limits: with a duration of 48 hours and an allocation that closes
    /// after 24, the closing time wins.
    /// </summary>
    public static DateTime CalculateEndDate(DateTime allocationStart, DateTime allocationEnd, long allocationDurationHours)
    {
        var end = allocationStart.AddHours(allocationDurationHours);
        return end < allocationEnd ? end : allocationEnd;
    }
}
