using System.Security.Cryptography;
using System.Text;
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>
/// The client of the maker's game server. A session begins with the initialisation call; it is repeated until it succeeds,
/// and again when the player returns after a while. All other calls wait for it.
/// </summary>
/// <param name="httpClient">Null: one that asks the server of the configuration.</param>
public sealed class GameServer(IHttpClient? httpClient = null)
{
    const double InitCallCooldownInSeconds = 120;
    const int MaxRefusals = 3;
    const int MaxPause = 120;
    const string TokenKey = "KVQ_GameServer_Token";
    const string InstallIdKey = "KVQ_GameServer_InstallId";
    const string ExternalIdKey = "KVQ_GameServer_ExternalId";
    const string ForceUpdatePrefsKey = "KVQ_GameServer_ForceUpdate";

    readonly Dictionary<string, string> customAttributes = [];
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "GameServer");
    TaskCompletionSource<InitCallResponse> initCall = new();
    CancellationTokenSource? cooldown;
    string? buildVariant;
    DateTimeOffset completedAt;
    bool shouldReinit;

    /// <summary>Raised after every successful initialisation call.</summary>
    public event Action<InitCallResponse>? InitCallCompleted;

    /// <summary>Raised with the server's code when it refuses for good.</summary>
    public event Action<long>? InitCallFailed;

    /// <summary>The version of the protocol.</summary>
    public int ApiLevel => 4;

    public GameServerConfig? Config { get; internal set; }

    public IHttpClient? HttpClient { get; private set; } = httpClient;

    /// <summary>Ends with the answer of the first initialisation call that succeeds.</summary>
    public Task<InitCallResponse> InitCallTask => initCall.Task;

    /// <summary>Created once for each installation.</summary>
    public string InstallId => StoredId(InstallIdKey);

    /// <summary>The user id for services of others. Created once for each installation.</summary>
    public string ExternalId => StoredId(ExternalIdKey);

    public string? BuildVariant
    {
        get => buildVariant ?? Config?.BuildVariant;
        set => buildVariant = value;
    }

    public bool DebugMode => SDK.RemoteConfig.GetBool("debug/enabled");

    /// <summary>The server no longer serves this version of the game.</summary>
    public bool ShowForceUpdatePopup
    {
        get => Preferences.Get(ForceUpdatePrefsKey, "") == SDK.Stats.AppVersion;
        private set => Preferences.Set(ForceUpdatePrefsKey, value ? SDK.Stats.AppVersion : "");
    }

    internal IReadOnlyDictionary<string, string> CustomAttributes => customAttributes;

    static Preferences Preferences => App.Current.Preferences;

    public void Init()
    {
        Config ??= GameServerConfig.LoadDefault();
        if (Config == null || !Config.Validate()) return;

        SDK.LifecycleHelper.OnApplicationPauseEvent += (paused, _) => ReinitAfterBreak(!paused);
        SDK.LifecycleHelper.OnApplicationFocusEvent += ReinitAfterBreak;
        IDFAHelper.ForceRefreshed += ForceReinit;
        HttpClient ??= new EngineHttpClient(new(Config.ServerUrl!));
        KeepInitialised().Forget();
    }

    /// <summary>Empty before the first successful call.</summary>
    public string Token() => Preferences.Get(TokenKey, "")!;

    public void InvalidateToken()
    {
        logger.Info?.Log("- Token invalidated");
        Preferences.Delete(TokenKey);
    }

    public void SetCustomAttribute(string key, string value) => customAttributes[key] = value;

    /// <summary>The handler is called with the latest answer if there is one, and after every successful call.</summary>
    public void RegisterInitCallHandler(Action<InitCallResponse> handler)
    {
        InitCallCompleted += handler;
        if (InitCallTask.IsCompletedSuccessfully) handler.SafeInvoke(InitCallTask.Result);
    }

    /// <summary>Asks for another initialisation call.</summary>
    public void ForceReinit() => shouldReinit = true;

    /// <summary>Ends the wait before the next attempt.</summary>
    public void ForceRetryInit() => cooldown?.Cancel();

    public Task<ResponseMessage<T, GameServerErrorResponse>> Call<T>(string url, GameServerRequest request) where T : class =>
        Call<T, GameServerErrorResponse>(url, request);

    /// <summary>Waits until the session has begun, then posts the request with its token.</summary>
    public async Task<ResponseMessage<TSuccess, TError>> Call<TSuccess, TError>(string url, GameServerRequest request)
        where TSuccess : class
        where TError : GameServerErrorResponse
    {
        await InitCallTask;
        request.Token = Token();
        return await HttpClient!.SendAsync<TSuccess, TError>(Path(url), HttpMethod.Post, request);
    }

    /// <summary>The same, with a line in the log and in the analytics.</summary>
    public async Task<ResponseMessage<T, GameServerErrorResponse>> LoggedCall<T>(string endpoint, GameServerRequest request) where T : class
    {
        var response = await Call<T>(endpoint, request);
        SDK.Analytics.LogEvent("GS_Request_Completed", "endpoint", endpoint, Payload(response));
        var outcome = response.IsSuccessful ? $"completed {response.HttpStatusCode}"
            : response.ErrorData is { } error ? $"failed {response.HttpStatusCode} errorData: {error.ErrorCode} \"{error.Message}\""
            : $"failed {response.HttpStatusCode} errorData: null";
        logger.Info?.Log($"{endpoint} call {outcome}");
        return response;
    }

    /// <summary>Proves to the server that the text comes from the game.</summary>
    public string ComputeSignature(string message)
    {
        if (Config?.SignatureKey is not { Length: > 0 } key) throw new InvalidOperationException("Set a signature key in content/GameServerConfig.json.");
        return Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(message)));
    }

    async Task KeepInitialised()
    {
        // What the first call gathers does not hold up the first frame.
        await Wait.NextFrame();
        shouldReinit = true;
        while (true)
        {
            while (!shouldReinit) await Wait.Seconds(1);
            if (initCall.Task.IsCompleted) initCall = new();
            await InitCall();
        }
    }

    /// <summary>Tries until the server accepts or refuses for good.</summary>
    async Task InitCall()
    {
        var refusals = 0;
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                var isInstall = Token() == "";
                var response = await Attempt(isInstall, attempt);
                if (response.IsSuccessful && Accept(response.Data!, isInstall)) return;
                if (response.HttpStatusCode == 422 && Refused(response.ErrorData, isInstall, ++refusals)) return;
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }

            var pause = Math.Min(attempt * 10, MaxPause);
            logger.Info?.Log($"Attempt {attempt} failed, the next one comes in {pause} s");
            using (cooldown = new()) await SDK.RetryCooldown(pause, MaxPause, cooldown);
            cooldown = null;
        }
    }

    async Task<ResponseMessage<InitCallResponse, GameServerErrorResponse>> Attempt(bool isInstall, int attempt)
    {
        var request = await InitCallPreparation.PrepareInitCallRequest(this);
        // With another id after a kill it would be another installation.
        if (isInstall && attempt == 1) await Preferences.WhenSaved();
        shouldReinit = false;
        var timeFromStartup = StartupTime.GetTimeFromStartup();
        var response = await HttpClient!.SendAsync<InitCallResponse, GameServerErrorResponse>(Path(Endpoint(isInstall)), HttpMethod.Post, request);

        var payload = Payload(response);
        payload["count"] = attempt;
        payload["time_from_startup"] = timeFromStartup;
        SDK.Analytics.LogEvent(isInstall ? "Install_Init_Call_Completed" : "Init_Call_Completed", payload);
        return response;
    }

    /// <summary>False when the answer gives an installation no token: no later call could work.</summary>
    bool Accept(InitCallResponse response, bool isInstall)
    {
        if (isInstall)
        {
            if (string.IsNullOrEmpty(response.Token))
            {
                logger.Error?.Log("The installation got no token");
                return false;
            }

            // At once: an installation that loses its ids begins with an empty account.
            Preferences.Set(TokenKey, response.Token);
            Preferences.Save();
        }

        completedAt = App.Current.Clock.GetUtcNow();
        ShowForceUpdatePopup = false;
        SDK.RemoteConfig.NewValuesFetched(response.Settings);
        InitCallCompleted?.SafeInvoke(response);
        initCall.TrySetResult(response);
        return true;
    }

    /// <summary>True when there is no use in trying again.</summary>
    bool Refused(GameServerErrorResponse? error, bool isInstall, int refusals)
    {
        var code = error?.ErrorCode ?? 0;
        if (refusals >= MaxRefusals)
        {
            logger.Error?.Log("/api/init failed for more than three times. No more retries");
            InitCallFailed?.SafeInvoke(code);
            return true;
        }

        logger.Error?.Log($"/api{Endpoint(isInstall)} failed. Code {code} \"{error?.Message}\"");
        switch (code)
        {
            case ErrorCodes.TokenIsEmpty or ErrorCodes.InvalidToken:
                InvalidateToken();
                return false;
            case ErrorCodes.UpdateRequired or ErrorCodes.UserBanned:
                if (code == ErrorCodes.UpdateRequired) ShowForceUpdatePopup = true;
                InitCallFailed?.SafeInvoke(code);
                return true;
            default:
                return false;
        }
    }

    void ReinitAfterBreak(bool isBack)
    {
        // By the time of day, which goes on while the machine sleeps.
        if (isBack && InitCallTask.IsCompleted && (App.Current.Clock.GetUtcNow() - completedAt).TotalSeconds > InitCallCooldownInSeconds)
            shouldReinit = true;
    }

    static string Endpoint(bool isInstall) => isInstall ? "/install_init" : "/init";

    string Path(string url) => $"/api/v{ApiLevel}{url}";

    static Dictionary<string, object?> Payload<TSuccess, TError>(ResponseMessage<TSuccess, TError> response)
        where TSuccess : class
        where TError : GameServerErrorResponse
    {
        var payload = new Dictionary<string, object?>
        {
            ["time"] = (App.Current.Clock.GetUtcNow().UtcDateTime - response.RequestStartTime).TotalMilliseconds,
            ["http_code"] = response.HttpStatusCode,
        };
        if (response.ErrorData is { } error) payload["error"] = error.ErrorCode;
        return payload;
    }

    static string StoredId(string key)
    {
        if (!Preferences.Has(key)) Preferences.Set(key, Guid.NewGuid().ToString());
        return Preferences.Get(key, "")!;
    }
}
