namespace Halvark;

/// <summary>A screen shows every frame equally long only at rates that divide its own.</summary>
static class TargetFrameRateHelper
{
    const int Default = 30;

    /// <param name="appTargetFrameRate">-1 when it is not set.</param>
    public static int GetActualTargetFrameRate(int appTargetFrameRate, float screenRefreshRate)
    {
        var refresh = screenRefreshRate < 1 ? Default : (int)screenRefreshRate;
        for (var rate = appTargetFrameRate == -1 ? Default : appTargetFrameRate; rate > 0; rate--)
        {
            if (refresh % rate == 0) return rate;
        }

        return Default;
    }
}
