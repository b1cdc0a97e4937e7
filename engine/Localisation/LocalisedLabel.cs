namespace Engine;

/// <summary>Keeps the label beside it in the player's language.</summary>
public sealed class LocalisedLabel : Component
{
    public string Term { get; set; } = "";

    /// <summary>Fills a parameter of the text, written there as {name}.</summary>
    public void Set(string name, string value) => throw new NotImplementedException();

    public void Refresh() => throw new NotImplementedException();
}
