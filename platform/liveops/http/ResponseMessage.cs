namespace Halvark.LiveOpsClient;

/// <summary>How a request ended.</summary>
sealed class ResponseMessage<TSuccessData, TErrorData>
    where TSuccessData : class
    where TErrorData : class
{
    public StatusCode StatusCode { get; set; } = StatusCode.Failed;

    /// <summary>0 when no answer came.</summary>
    public int HttpStatusCode { get; set; }

    /// <summary>The body of an answer below 400.</summary>
    public TSuccessData? Data { get; set; }

    /// <summary>The body of an answer from 400 to 499.</summary>
    public TErrorData? ErrorData { get; set; }

    public DateTime RequestStartTime { get; init; }

    public bool IsSuccessful => HttpStatusCode <= 299 && StatusCode == StatusCode.Completed && Data != null;
}
