namespace Desktop;

/// <summary>What the server does instead of answering, so that tests see how the game takes it.</summary>
sealed record Failure
{
    /// <summary>The answer, or null to answer as ever after the delay.</summary>
    public ServerAnswer? Answer { get; init; }

    public TimeSpan Delay { get; init; }

    /// <summary>Ends the connection in the middle of the answer.</summary>
    public bool CutsConnection { get; init; }
}
