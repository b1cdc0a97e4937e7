namespace Halvark.UI.DebugElements;

public sealed class Dropdown : BaseElementModelWithLabelText
{
    int currentIndex;

    /// <summary>After each change by code, even to the same one.</summary>
    public event Action<int>? CurrentIndexChanged;

    public IReadOnlyList<string> Options { get; init; } = [];

    /// <summary>The player has chosen: the index and the text of the option.</summary>
    public Action<int, string>? OnValueChanged { get; set; }

    public int CurrentIndex
    {
        get => currentIndex;
        set
        {
            currentIndex = value;
            CurrentIndexChanged?.Invoke(value);
        }
    }

    internal void Choose(int index)
    {
        OnValueChanged?.Invoke(index, Options[index]);
        currentIndex = index;
    }
}
