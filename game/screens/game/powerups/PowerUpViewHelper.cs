/*
 * Shows the ribbon once an init call has been answered or a level has been won. Only between
 * Initialize and Dispose is the answer listened for, and nothing here sets the flag back to false.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Whether locked power-ups tell already when they unlock.</summary>
public sealed class PowerUpViewHelper(Records records, IGameServer gameServer) : IInitializable, IDisposable
{
    readonly PreferenceValueBool everReceivedInit = new("kvq_ever_received_init");

    public bool ShouldShowRibbon => everReceivedInit || records.MaxLevelNumberWon != 0;

    public void Initialize() => gameServer.RegisterInitCallHandler(OnInitCall);

    public void Dispose() => gameServer.UnregisterInitCallHandler(OnInitCall);

    void OnInitCall(InitCallResponse response) => everReceivedInit.Value = true;
}
