namespace Halvark;

/// <summary>Tells the exception log which request had the unreadable answer.</summary>
sealed class ServerResponseDeserializationException(string path, Exception cause) : Exception(cause.Message)
{
    public override string StackTrace => $"{path}\n{cause.GetType().Name}\n{cause.StackTrace}";
}
