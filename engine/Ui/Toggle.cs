namespace Engine;

public class Toggle : Control
{
    public bool IsOn { get; set; }

    public Action<bool>? Changed { get; set; }

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(bool on) => throw new NotImplementedException();
}
