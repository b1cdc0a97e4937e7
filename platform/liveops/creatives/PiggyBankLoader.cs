namespace Halvark.LiveOpsClient;

/// <summary>Loads the piggy bank: an icon and the popup that belongs to it.</summary>
sealed class PiggyBankLoader(PiggyBankRequestHandler request, CreativeProcessor processor, LiveOps liveOps, LiveOpsLogs logs)
{
    /// <summary>The icon first. Only what could be downloaded; nothing without a piggy bank.</summary>
    public async Task<Creative[]> LoadPiggyBankCreativesAsync()
    {
        await request.InvokeAsync();
        if (request.PiggyBank is not { PiggyIconCreativeModel: { } icon, PiggyCreativeModel: { } piggy } bank) return [];
        var creatives = await Task.WhenAll(Download(icon, bank), Download(piggy, bank));
        return [.. creatives.OfType<Creative>()];
    }

    Task<Creative?> Download(CreativeModel model, PiggyBankModel bank)
    {
        // The record tells this for both.
        (model.Id, model.ConfigRef) = (bank.Id, bank.ConfigRef);
        foreach (var value in model.Layout.Select(entry => entry.Value).OfType<PiggyBankContainerLayoutValue>()) value.PiggyBankOptIn = bank.PiggyBankOptIn;
        return processor.DownloadCreativeModelAsync(model, new PiggyBankLayoutInteractivity(model, liveOps, logs));
    }
}
