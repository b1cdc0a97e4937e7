using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>An icon for the map that opens a popup, for as long as it is valid.</summary>
public sealed class LastingCreative
{
    readonly CancellationTokenSource closed = new();

    internal LastingCreative(LastingCreativeModel model) => Model = model;

    /// <summary>The player has pressed the icon: the popup is to be shown.</summary>
    public event Action? CreativeDisplayRequested;

    public event Action? Expired;

    public LastingCreativeModel Model { get; }

    public uint Id => Model.Id;

    public LobbyPosition LobbyPosition => Model.LobbyPosition;

    public Creative Creative { get; private set; } = null!;

    public Creative Icon { get; private set; } = null!;

    public bool IsExpired { get; private set; }

    internal void TriggerIconClick() => CreativeDisplayRequested?.SafeInvoke();

    /// <summary>Both have arrived. When one is closed, the pair has ended.</summary>
    internal void Begin(Creative creative, Creative icon, Action ended)
    {
        (Creative, Icon) = (creative, icon);
        creative.Closed += End;
        icon.Closed += End;
        if (Model.ValidTo is { } end) Expire(end).Forget();

        void End()
        {
            closed.Cancel();
            ended();
        }
    }

    async Task Expire(long end)
    {
        await Wait.Until(() => App.Current.Clock.GetUtcNow().ToUnixTimeSeconds() > end, closed.Token);
        IsExpired = true;
        Expired?.SafeInvoke();
    }
}
