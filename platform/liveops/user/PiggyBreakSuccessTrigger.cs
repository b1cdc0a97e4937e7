/*
 * Reports a broken piggy as piggy_break_success, with the given id.
 */
namespace Halvark.LiveOpsClient;

public sealed class PiggyBreakSuccessTrigger : BaseTrigger
{
    public PiggyBreakSuccessTrigger(int id) : base("piggy_break_success") => Arguments["id"] = id;
}
