namespace Engine;

public sealed class TextField : Control
{
    public string Text { get; set; } = "";

    public TextKind Kind { get; set; }

    public Action<string>? Changed { get; set; }

    /// <summary>The player has finished typing.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(string text) => throw new NotImplementedException();
}
