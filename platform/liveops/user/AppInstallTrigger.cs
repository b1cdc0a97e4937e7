/*
 * Reports an install as app_install, with the caller's time under ts.
 */
namespace Halvark.LiveOpsClient;

public sealed class AppInstallTrigger : BaseTrigger
{
    public AppInstallTrigger(int timeStamp) : base("app_install") => Arguments["ts"] = timeStamp;
}
