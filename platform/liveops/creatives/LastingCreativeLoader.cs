namespace Halvark.LiveOpsClient;

/// <summary>Keeps the latest icons that the server has sent until somebody wants to show them.</summary>
public sealed class LastingCreativeLoader
{
    readonly CreativeProcessor processor;
    readonly Func<CreativeModel, ILayoutInteractivity> interactivityOf;
    LastingCreativeModel[] waiting = [];
    Task<IReadOnlyList<LastingCreative>> latest = Task.FromResult<IReadOnlyList<LastingCreative>>([]);

    internal LastingCreativeLoader(CreativeProcessor processor, Func<CreativeModel, ILayoutInteractivity> interactivityOf) =>
        (this.processor, this.interactivityOf) = (processor, interactivityOf);

    public event Action? LastingCreativeModelsAvailable;

    /// <summary>Those that could be downloaded whole and are not closed. Without new ones, the earlier ones.</summary>
    public Task<IReadOnlyList<LastingCreative>> LoadLastingCreatives()
    {
        if (waiting.Length > 0) latest = Load(waiting);
        waiting = [];
        return latest;
    }

    /// <summary>An answer without any leaves the earlier ones.</summary>
    internal void Receive(LastingCreativeModel[] models)
    {
        if (models.Length == 0) return;
        waiting = models;
        LastingCreativeModelsAvailable?.SafeInvoke();
    }

    async Task<IReadOnlyList<LastingCreative>> Load(LastingCreativeModel[] models)
    {
        var complete = new List<LastingCreative>();
        await Task.WhenAll(models.Select(model => Load(model, complete)));
        return complete;
    }

    async Task Load(LastingCreativeModel model, List<LastingCreative> complete)
    {
        if (model is not { CreativeModel: { } creativeModel, IconCreativeModel: { } iconModel }) return;
        var lasting = new LastingCreative(model);
        var both = await Task.WhenAll(Download(iconModel), Download(creativeModel));
        if (both is [{ } icon, { } creative])
        {
            complete.Add(lasting);
            lasting.Begin(creative, icon, ended: () => complete.Remove(lasting));
        }
        else
        {
            foreach (var alone in both) alone?.Close();
        }

        Task<Creative?> Download(CreativeModel inner)
        {
            // The record tells this for both.
            (inner.Id, inner.VariantId, inner.ConfigRef) = ((int)model.Id, model.VariantId, model.ConfigRef);
            return processor.DownloadCreativeModelAsync(inner, new LastingLayoutInteractivity(interactivityOf(inner), lasting));
        }
    }
}
