namespace Halvark;

/// <summary>The support desk. Until there is one, players who look for help write a mail.</summary>
public static class ZendeskManager
{
    public static void OpenHelpCenter() => SupportConfig.Instance.SendEmailToSupport();
}
