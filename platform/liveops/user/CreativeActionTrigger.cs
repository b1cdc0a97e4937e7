/*
 * Reports an action on a creative as creative_action, with its id and layout name as arguments.
 */
namespace Halvark.LiveOpsClient;

public sealed class CreativeActionTrigger : BaseTrigger
{
    public CreativeActionTrigger(int creativeId, string layoutInternalName) : base("creative_action")
    {
        Arguments["id"] = creativeId;
        Arguments["layout_internal_name"] = layoutInternalName;
    }
}
