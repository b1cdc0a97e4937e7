using Engine;

namespace Halvark.UI;

/// <summary>A screen with the data that it is opened with.</summary>
public abstract class UIScreen<TIntent> : UIScreenWithoutIntent where TIntent : class
{
    /// <summary>Null for screens that are pushed without data.</summary>
    protected TIntent Intent { get; private set; } = null!;

    public void SetIntent(TIntent? intent) => Load(intent).Forget();

    /// <summary>Another template to use in place of the screen's own.</summary>
    public virtual ITemplate<UIScreen<TIntent>>? ScreenPrefabOverride(TIntent? intent) => null;

    protected virtual Task LoadScreenAsync() => Task.CompletedTask;

    protected virtual void OnScreenLoading() { }

    protected virtual void OnScreenLoadFailed() { }

    protected virtual void OnScreenLoaded() { }

    async Task Load(TIntent? intent)
    {
        Intent = intent!;
        OnScreenLoading();
        try
        {
            await LoadScreenAsync();
        }
        catch (OperationCanceledException)
        {
            return;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            OnScreenLoadFailed();
            return;
        }

        OnScreenLoaded();
    }
}
