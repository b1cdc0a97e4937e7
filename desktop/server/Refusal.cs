namespace Desktop;

/// <summary>The request is understood and turned down.</summary>
sealed class Refusal(long code, string message) : Exception(message)
{
    public long Code => code;
}
