namespace Engine;

/// <summary>Keeps all files of the application of this thread waiting that are written in turn, until it is disposed.</summary>
public sealed class StuckDisk : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly ManualResetEventSlim answers = new();

    public StuckDisk() => App.Current.Files.InTurn(() => answers.Wait(Patience)).Forget();

    public void Dispose() => answers.Set();
}
