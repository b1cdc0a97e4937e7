/*
 * Passes calls on to the platform's IDFA classes and turns the authorization callback into a task.
 */
namespace Halvark.Ads;

sealed class PlatformIDFAProxy : IIDFAProxy
{
    public event Action? Updated
    {
        add => IDFAHelper.ForceRefreshed += value;
        remove => IDFAHelper.ForceRefreshed -= value;
    }

    public Task<string?> Get() => IDFAHelper.GetAsync();

    public string Status() => IDFAPlugin.AuthorizationStatus.ToString();

    public async Task RequestAuthorization()
    {
        var answered = new TaskCompletionSource();
        // TrySetResult does not throw if the callback comes twice.
        IDFAPlugin.RequestAuthorization(_ => answered.TrySetResult());
        await answered.Task;
        // Refreshed only after the answer, which may change the id.
        await IDFAHelper.ForceRefresh();
    }
}
