/*
 * Sends a request object as JSON and turns the web answer into a typed ResponseMessage. SendAsync
 * serialises the content, Request adds headers and, for a signed message, the digest from
 * ComputeSignature; the body of the answer is then read as success or error data, depending on its
 * status. The response starts out as Failed, and each early return leaves it so. SignatureKey must
 * be set before a signed POST or PUT is sent.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;
using Halvark.Logging;
using Log = Engine.Log;

namespace Halvark.LiveOpsClient;

/// <summary>JSON over the engine's web requests, to paths below one address.</summary>
sealed class EngineHttpClient(Uri? baseUri, LiveOpsLogs logs)
{
    const double Timeout = 60;

    readonly ILogger logger = logs.For("Http");
    /// <summary>
    /// Null until a non-empty key is set.
    /// </summary>
    byte[]? signatureKey;

    /// <summary>An empty key changes nothing.</summary>
    public string? SignatureKey
    {
        set => signatureKey = string.IsNullOrEmpty(value) ? signatureKey : Encoding.UTF8.GetBytes(value);
    }

    /// <summary>Failures of the network and of the server show in the response, never as exceptions.</summary>
    public async Task<ResponseMessage<TSuccessData, TErrorData>> SendAsync<TSuccessData, TErrorData>(
        string path, HttpMethod method, RequestMessage requestMessage)
        where TSuccessData : class
        where TErrorData : class
    {
        var response = new ResponseMessage<TSuccessData, TErrorData> { RequestStartTime = Now };
        // Without a base address nothing is sent: the caller gets Failed with HTTP status 0.
        if (baseUri == null) return response;

        // The paths begin with a slash, so the one at the end of the base has to go.
        var address = baseUri.AbsoluteUri.Trim('/') + path;
        string content;
        try
        {
            content = JSON.Serialize(requestMessage);
        }
        catch (Exception e)
        {
            logger.Error?.Log("Exception during json serialization");
            Log.Exception(e);
            return response;
        }

        logger.Info?.Log($"Request {method} \"{address}\"\n{Secrets.Mask(content)}\n");
        // A missing signature key throws here, outside the try blocks, and so reaches the caller
        // as an exception.
        var answer = await App.Current.Web.Send(Request(address, method, content, requestMessage.Signed)).Answer;
        var summary = $"{method} \"{address}\" {answer.Status} result: {answer.Result}";
        logger.Info?.Log($"Response {summary} time: {(Now - response.RequestStartTime).TotalMilliseconds} ms\n{Secrets.Mask(answer.Text)}\n");

        response.HttpStatusCode = answer.Status;
        if (answer.Result is WebResult.ConnectionError or WebResult.DataError)
        {
            logger.Info?.Log($"webRequest failed with error code: {answer.Status}, {answer.Error}");
            return response;
        }

        // An empty answer or one from 500 up is not parsed. A 503 thus ends as Completed without
        // Data, and IsSuccessful is false.
        if (answer.Bytes.Length > 0 && answer.Status < 500)
        {
            // Reading a large answer may take long: it gets a frame of its own.
            await Wait.NextFrame();
            try
            {
                if (answer.Status >= 400) response.ErrorData = JSON.Deserialize<TErrorData>(answer.Text);
                else response.Data = JSON.Deserialize<TSuccessData>(answer.Text);
            }
            catch (Exception e)
            {
                logger.Error?.Log($"Failed to deserialize response {summary}\n{Secrets.Mask(answer.Text)}\n");
                Log.Exception(e);
                return response;
            }

            await Wait.NextFrame();
        }

        // Only parsed error data marks a refusal: a 404 with a JSON body ends as ServerError, one
        // without a body as Completed, which its status still keeps from being successful.
        response.StatusCode = response.ErrorData != null ? StatusCode.ServerError : StatusCode.Completed;
        return response;
    }

    WebRequest Request(string address, HttpMethod method, string content, bool signed)
    {
        // Only POST and PUT carry the content; for other methods it is dropped, and no signature
        // is made.
        if (method != HttpMethod.Post && method != HttpMethod.Put) return new(method.Method, address) { Timeout = Timeout };
        var body = Encoding.UTF8.GetBytes(content);
        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json" };
        if (signed) headers["Signature"] = ComputeSignature(body);
        return new(method.Method, address) { Body = body, Headers = headers, Timeout = Timeout };
    }

    /// <summary>
    /// Lower-case hex of the HMAC-SHA256 over the same bytes that are sent as the body, so the body
    /// must not be encoded again after signing.
    /// </summary>
    string ComputeSignature(byte[] message) => signatureKey != null
        ? Convert.ToHexStringLower(HMACSHA256.HashData(signatureKey, message))
        : throw new InvalidOperationException("Please set non-empty signature key to compute signatures.");

    static DateTime Now => App.Current.Clock.GetUtcNow().UtcDateTime;
}
