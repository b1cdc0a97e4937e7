namespace Halvark;

/// <summary>The screens of the support desk. They belong to the system, as the store does.</summary>
public interface ISupportDesk
{
    /// <summary>Answers to frequent questions, and the way to ask another one. Ends when the player has closed all of it.</summary>
    /// <param name="describe">Tells, when a request is begun, who asks and on which device.</param>
    Task ShowHelpCenter(Func<SupportRequest> describe);

    Task ShowNewRequest(Func<SupportRequest> describe);
}
