namespace Halvark.LiveOpsClient;

/// <summary>The client makes no difference between refusals.</summary>
sealed class ErrorResponse;
