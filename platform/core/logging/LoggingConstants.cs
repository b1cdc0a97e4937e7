namespace Halvark.Logging;

public static class LoggingConstants
{
    /// <summary>The first tag of the platform's own loggers.</summary>
    public const string SdkTag = "KVQSDK";
}
