using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>A popup that the server has sent and that can be shown.</summary>
public sealed class Creative
{
    readonly LiveOpsFile file;
    readonly ILayoutInteractivity interactivity;
    readonly LiveOps liveOps;
    readonly LiveOpsLogs logs;
    LiveOpsPopupComponent? popup;
    bool isClosed;

    internal Creative(CreativeModel model, LiveOpsFile file, ILayoutInteractivity interactivity, LiveOps liveOps, LiveOpsLogs logs) =>
        (Model, this.file, this.interactivity, this.liveOps, this.logs) = (model, file, interactivity, liveOps, logs);

    public event Action? Closed;

    public CreativeModel Model { get; }

    public int Id => Model.Id;

    public uint VariantId => Model.VariantId;

    public string? ConfigRef => Model.ConfigRef;

    public ManifestCreativeType CreativeType => Model.CreativeType;

    /// <summary>What must be on sale for the offers in it.</summary>
    public string[] StoreProductIds => Model.StoreProductIds;

    /// <summary>The filled popup, to be put into a scene by the caller; null when it cannot be shown.</summary>
    public async Task<LiveOpsPopupComponent?> ShowPopupAsync()
    {
        try
        {
            var template = await file.LoadAsync(Model.InternalName ?? "");
            if (isClosed) return null;
            popup = template?.Create() ?? throw new InvalidDataException("The bundle has no such popup.");
            popup.Closed += Close;
            popup.Show(Model, interactivity, liveOps.LiveOpsProcessDelegate, logs);
            return popup;
        }
        catch (Exception e)
        {
            logs.For().Error?.Log($"Failed to instantiate popup \"{Model.InternalName}\"");
            Log.Exception(e);
            return null;
        }
    }

    /// <summary>Whether it is shown or not: it will not be any more.</summary>
    public void Close()
    {
        popup?.Object.Destroy();
        Closed?.SafeInvoke();
        if (isClosed) return;
        isClosed = true;
        file.Release();
    }
}
