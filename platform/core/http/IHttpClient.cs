namespace Halvark;

/// <summary>Sends JSON and reads the answer. Failures show in the response, never as exceptions.</summary>
public interface IHttpClient
{
    Task<ResponseMessage<TSuccessData, TErrorData>> SendAsync<TSuccessData, TErrorData>(
        string path, HttpMethod method, RequestMessage requestMessage)
        where TSuccessData : class
        where TErrorData : class;

    Task<ResponseMessage<TSuccessData, TErrorData>> SendAsync<TSuccessData, TErrorData>(
        string path, HttpMethod method, string postContent, bool signed = false)
        where TSuccessData : class
        where TErrorData : class;
}
