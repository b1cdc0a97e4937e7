/*
 * Reports an opening as app_open, stamped with the clock's Unix seconds at construction.
 */
using Engine;

namespace Halvark.LiveOpsClient;

public sealed class AppOpenTrigger : BaseTrigger
{
    public AppOpenTrigger() : base("app_open") => Arguments["ts"] = (int)App.Current.Clock.GetUtcNow().ToUnixTimeSeconds();
}
