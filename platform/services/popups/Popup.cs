namespace Halvark;

/// <summary>A popup that may be due when the application or a game starts.</summary>
public class Popup
{
    /// <summary>By which the remote configuration calls it.</summary>
    public virtual string Name => "";

    /// <summary>Whether this start of the application counts. Starts are counted only while the configuration knows the popup.</summary>
    public virtual bool IncrementAppStartCount() =>
        PopupsTriggerConfigHelper.GetConfig() is { Order: { } order, PopupTriggers: { } triggers } && order.Contains(Name) && triggers.ContainsKey(Name);

    public virtual void LogAppStartIncremented(int appStartCount) { }

    /// <summary>Whether a start that does not count sets the count back to 0.</summary>
    public virtual bool ResetAppStartCount() => false;

    public virtual bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition) => PopupsTriggerConfigHelper.CanShowPopup(Name, condition);

    /// <summary>Ends when the player is done with it.</summary>
    public virtual Task Show(string source) => Task.CompletedTask;
}
