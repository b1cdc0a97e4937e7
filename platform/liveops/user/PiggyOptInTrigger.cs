/*
 * Reports an opt-in to a piggy as piggy_opt_in, with the given id.
 */
namespace Halvark.LiveOpsClient;

public sealed class PiggyOptInTrigger : BaseTrigger
{
    public PiggyOptInTrigger(int id) : base("piggy_opt_in") => Arguments["id"] = id;
}
