namespace Halvark.LiveOpsClient;

enum StatusCode
{
    /// <summary>An answer came, though perhaps without anything to read.</summary>
    Completed,

    /// <summary>No answer, or one that cannot be read.</summary>
    Failed,

    /// <summary>The server refused, and said why.</summary>
    ServerError,
}
