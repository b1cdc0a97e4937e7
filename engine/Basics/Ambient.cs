namespace Engine;

/// <summary>
/// The application that the running code belongs to. It flows through awaits, so that many applications
/// can run side by side in tests.
/// </summary>
static class Ambient
{
    static readonly AsyncLocal<IApplication?> Application = new();

    public static IApplication? Current
    {
        get => Application.Value;
        set => Application.Value = value;
    }

    public static T Get<T>() where T : class =>
        Application.Value?.Find<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is asked for outside of any application.");
}
