/*
 * Sends JSON requests and turns the answers into typed responses. The SendAsync that takes a
 * message serializes it and hands the text to the other one, which builds the address, lets
 * Request add headers, body and signature, waits for the answer and reads it. Begin makes the
 * response that is filled on the way; its StatusCode is set to Completed only at the end, so early
 * returns skip that. The signature key and bearer token are shared by all requests and are read
 * when a request is built, so they must be set before.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Halvark.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Halvark;

/// <summary>JSON over the engine's web requests, to paths under one address.</summary>
public sealed class EngineHttpClient(Uri baseUri) : IHttpClient
{
    const double Timeout = 100;

    /// <summary>
    /// Texts that look like dates stay texts when read into untyped members, and enums are written
    /// by name instead of number.
    /// </summary>
    static readonly JsonSerializerSettings Settings = new()
    {
        DateParseHandling = DateParseHandling.None,
        Converters = { new StringEnumConverter() },
    };

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Http");
    byte[]? signatureKey;

    /// <summary>An empty key changes nothing.</summary>
    public string? SignatureKey
    {
        set => signatureKey = string.IsNullOrEmpty(value) ? signatureKey : Encoding.UTF8.GetBytes(value);
    }

    public string? BearerTokenAuthorization { get; set; }

    public async Task<ResponseMessage<TSuccessData, TErrorData>> SendAsync<TSuccessData, TErrorData>(
        string path, HttpMethod method, RequestMessage requestMessage)
        where TSuccessData : class
        where TErrorData : class
    {
        string content;
        try
        {
            content = JsonConvert.SerializeObject(requestMessage, Settings);
        }
        catch (Exception e)
        {
            logger.Error?.Log("Failed to serialize request");
            Log.Exception(e);
            // Nothing has been sent; the response goes back with its start time alone.
            return Begin<TSuccessData, TErrorData>();
        }

        return await SendAsync<TSuccessData, TErrorData>(path, method, content, requestMessage.Signed);
    }

    public async Task<ResponseMessage<TSuccessData, TErrorData>> SendAsync<TSuccessData, TErrorData>(
        string path, HttpMethod method, string postContent, bool signed = false)
        where TSuccessData : class
        where TErrorData : class
    {
        var response = Begin<TSuccessData, TErrorData>();
        // The path replaces any path of the base address, so callers pass it in full. A GET
        // carries its JSON in the query: {"a":1,"b":"x y"} becomes a=1&b=x%20y.
        var uri = new UriBuilder(baseUri) { Path = path, Query = method == HttpMethod.Get ? GetQuery(postContent) : "" }.Uri;
        logger.Info?.Log($"Request {method} \"{uri}\"\n{Secrets.Mask(postContent)}\n");

        var answer = await App.Current.Web.Send(Request(uri, method, postContent, signed)).Answer;
        var summary = $"{method} \"{uri}\" {answer.Status} isDone: True result: {answer.Result}";
        logger.Info?.Log($"Response {summary} time: {MillisecondsSince(response.RequestStartTime)} ms\n{Secrets.Mask(answer.Text)}\n");

        response.HttpStatusCode = answer.Status;
        // No usable answer came, so the body is not read; the status and the early return are what
        // the caller gets.
        if (answer.Result is WebResult.ConnectionError or WebResult.DataError)
        {
            logger.Info?.Log($"webRequest failed with error code: {answer.Status}, {answer.Error}");
            return response;
        }

        // A 200 fills Data and a 404 fills ErrorData. A 503 is not read at all, yet ends as
        // Completed with neither, so callers must look at HttpStatusCode too.
        if (answer.Status < 500)
        {
            // Reading a large answer may take long: it gets a frame of its own. A mere yes counts at the program's end, too, when no frame follows.
            var hasContent = typeof(TSuccessData) != typeof(GameServerEmptyResponse);
            if (hasContent) await Wait.NextFrame();
            try
            {
                // An empty body, as with 204, is read as an empty object, so the caller gets
                // default values instead of null.
                var text = string.IsNullOrWhiteSpace(answer.Text) ? "{}" : answer.Text;
                if (answer.Status >= 400) response.ErrorData = JsonConvert.DeserializeObject<TErrorData>(text, Settings);
                else response.Data = JsonConvert.DeserializeObject<TSuccessData>(text, Settings);
            }
            catch (Exception e)
            {
                logger.Error?.Log($"Failed to deserialize response {summary}\n{Secrets.Mask(answer.Text)}\n");
                Log.Exception(new ServerResponseDeserializationException(path, e));
                // HttpStatusCode keeps the server's status here, although the content could not be
                // read.
                return response;
            }

            // Keeps the caller's work on the data out of the frame that did the reading.
            if (hasContent) await Wait.NextFrame();
        }

        response.StatusCode = StatusCode.Completed;
        return response;
    }

    /// <summary>The members of a JSON object as the query of an address.</summary>
    internal static string GetQuery(string postContent) => string.Join("&",
        JSON.DeserializeObject(postContent).Properties().Select(member => $"{member.Name}={Uri.EscapeDataString(Convert.ToString(member.Value, CultureInfo.InvariantCulture)!)}"));

    /// <summary>Null without a key.</summary>
    internal string? ComputeSignature(byte[] bytes)
    {
        // The result is 64 lowercase hex digits, over the bytes as given.
        if (signatureKey != null) return Convert.ToHexStringLower(HMACSHA256.HashData(signatureKey, bytes));
        logger.Error?.Log("Please set non-empty signature key to compute signatures.");
        return null;
    }

    WebRequest Request(Uri uri, HttpMethod method, string postContent, bool signed)
    {
        var headers = new Dictionary<string, string>();
        if (!string.IsNullOrEmpty(BearerTokenAuthorization)) headers["Authorization"] = $"Bearer {BearerTokenAuthorization}";

        byte[]? body = null;
        // Other methods send no body and therefore no signature.
        if (method == HttpMethod.Post || method == HttpMethod.Put)
        {
            body = Encoding.UTF8.GetBytes(postContent);
            headers["Content-Type"] = "application/json";
            // Signed are the very bytes that are sent; encoding or formatting the body again
            // afterwards would make the signature wrong.
            if (signed && ComputeSignature(body) is { } signature) headers["Signature"] = signature;
        }

        return new(method.Method, uri.AbsoluteUri) { Body = body, Headers = headers, Timeout = Timeout };
    }

    static ResponseMessage<TSuccessData, TErrorData> Begin<TSuccessData, TErrorData>()
        where TSuccessData : class
        where TErrorData : class => new() { RequestStartTime = App.Current.Clock.GetUtcNow().UtcDateTime };

    static double MillisecondsSince(DateTime start) => (App.Current.Clock.GetUtcNow().UtcDateTime - start).TotalMilliseconds;
}
