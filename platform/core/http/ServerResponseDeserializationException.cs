namespace Halvark;

/// <summary>Tells the exception log which request had the unreadable answer.</summary>
sealed class ServerResponseDeserializationException(string path, Exception cause) : Exception(cause.Message, cause)
{
    public override string StackTrace => $"{path}\n{InnerException!.GetType().Name}\n{InnerException.StackTrace}";
}
