/*
 * Starts a download for each model received, lists the popup once it has arrived, and then
 * announces it.
 */
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>The popups of campaigns that wait to be shown, in the order of their arrival.</summary>
sealed class CreativeContainer(CreativeProcessor processor, Func<CreativeModel, ILayoutInteractivity> interactivityOf)
{
    readonly List<Creative> creatives = [];

    public event Action<Creative>? CreativeReceived;

    public IReadOnlyList<Creative> Creatives => creatives;

    public void Receive(CreativeModel[] models)
    {
        foreach (var model in models) Download(model).Forget();
    }

    async Task Download(CreativeModel model)
    {
        // A failed download was already logged by the processor and is left out.
        if (await processor.DownloadCreativeModelAsync(model, interactivityOf(model)) is not { } creative) return;
        creatives.Add(creative);
        // Subscribed before the announcement, so a handler that closes the popup at once also
        // takes it off the list.
        creative.Closed += () => creatives.Remove(creative);
        CreativeReceived?.SafeInvoke(creative);
    }
}
