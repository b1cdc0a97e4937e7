namespace Engine;

public sealed class Container(string name, Container? parent = null) : IDisposable
{
    public string Name => name;

    public Container? Parent => parent;

    public void Install(IInstaller installer) => installer.Install(this);

    public void Instance(Type contract, object service) => _ = (contract, service);

    public void QueueForInjection(object made) { }

    public void Compose() { }

    public void Initialize() { }

    public void Tick() { }

    public void Inject(object made, params object?[] extra) { }

    public void Dispose() { }
}
