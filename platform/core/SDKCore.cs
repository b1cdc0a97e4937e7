/*
 * Makes each service when its property is first read and hands out the same object from then on.
 * Adjust, LifecycleHelper, InApps and AssetBundles can also be set: done before the first read,
 * the default is never made; done later, code that already holds the former object keeps it.
 * InitSceneObject reads LifecycleHelper, so a replacement has to be set before that call.
 */
using Engine;

namespace Halvark;

/// <summary>The platform's services, each made when it is first asked for, and its modules.</summary>
sealed class SDKCore
{
    readonly Dictionary<Type, object> modules = [];

    public SDKStats Stats => field ??= new();

    public RemoteConfig RemoteConfig => field ??= new();

    public Analytics Analytics => field ??= new();

    public AppsFlyerManager AppsFlyer => field ??= new();

    public IAdjustManager Adjust
    {
        get => field ??= new AdjustManager();
        set;
    }

    public RevenueTracker RevenueTracker => field ??= new();

    public AdRevenueTracker AdRevenueTracker => field ??= new();

    public RewardsManager Rewards => field ??= new();

    public GameServer GameServer => field ??= new();

    public DataRegulationsManager DataRegulations => field ??= new();

    public IAppLifecycleHelper LifecycleHelper
    {
        get => field ??= new AppLifecycleHelper();
        set;
    }

    public BaseInApps InApps
    {
        get => field ??= new InApps3();
        set;
    }

    public AssetBundleManager AssetBundles
    {
        get => field ??= new();
        set;
    }

    public SceneObject? SceneObject { get; private set; }

    public bool Initialized { get; set; }

    /// <summary>
    /// The key is the type argument, not the object's own class: a module set as an interface is
    /// found by that interface alone. Null when nothing was set.
    /// </summary>
    public T? GetModule<T>() where T : class => modules.GetValueOrDefault(typeof(T)) as T;

    public void SetModule<T>(T module) where T : class => modules[typeof(T)] = module;

    /// <summary>The object that carries what the platform needs in the scene, as long as the application runs.</summary>
    public void InitSceneObject()
    {
        App.Current.Scenes.Lasting.Root.Add(SceneObject = new("HalvarkSDK"));
        // Reading the property makes the default helper if none was set. A helper of another class
        // is not put into the scene.
        if (LifecycleHelper is AppLifecycleHelper helper) SceneObject.Add(helper);
    }
}
