namespace Halvark.LiveOpsClient;

/// <summary>What becomes of a call while an earlier one is under way.</summary>
enum RequestOrder
{
    /// <summary>It is dropped.</summary>
    Interruption,

    /// <summary>It waits for its turn.</summary>
    Waiting,
}
