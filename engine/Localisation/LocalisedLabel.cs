namespace Engine;

/// <summary>Keeps the label beside it in the player's language.</summary>
public sealed class LocalisedLabel : Component
{
    readonly Dictionary<string, string> values = [];
    string term = "";

    public string Term
    {
        get => term;
        set
        {
            term = value;
            if (IsAttached) Refresh();
        }
    }

    /// <summary>Fills a parameter of the text, written there as {name}.</summary>
    public void Set(string name, string value)
    {
        values[name] = value;
        if (IsAttached) Refresh();
    }

    public void Refresh()
    {
        if (term == "" || Object.Get<Label>() is not { } label) return;
        // A term without any text shows itself, so that it is found.
        var text = Ambient.Get<Language>().Translate(term) ?? term;
        foreach (var (name, value) in values) text = text.Replace($"{{{name}}}", value);
        label.Text = text;
    }

    protected override void OnEnabled()
    {
        Ambient.Get<Language>().Relabelling += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Ambient.Get<Language>().Relabelling -= Refresh;
}
