/*
 * Shows one of several texts in a label and lets a click pick another. A click fills List with one
 * row for each option and shows it; a row's click closes the list, then sets Value, which updates
 * the label and raises Changed. While the list is open, OnFrame watches for a press elsewhere and
 * closes it.
 */
namespace Engine;

/// <summary>One of several texts, picked from a list that opens.</summary>
public sealed class Choice : Control
{
    IReadOnlyList<string> options = [];
    int value;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            Show();
        }
    }

    /// <summary>The place of the chosen text among the options.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            SetQuietly(value);
            Changed?.Invoke(value);
        }
    }

    public Action<int>? Changed { get; set; }

    /// <summary>Shows the chosen text.</summary>
    public Label? Label { get; set; }

    /// <summary>Holds the rows, and is shown while the list is open.</summary>
    public SceneObject? List { get; set; }

    /// <summary>A button with a label.</summary>
    public ITemplate<Button>? Row { get; set; }

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(int value)
    {
        this.value = value;
        Show();
    }

    protected override void OnEnabled()
    {
        Close();
        Show();
    }

    protected override void OnFrame(float delta)
    {
        if (List is not { Active: true }) return;
        var input = Ambient.Get<Input>();
        if (input.Pointer.WentDown() && !IsOver(input.HitsAt(input.Pointer.Position))) Close();
    }

    private protected override void OnClicked()
    {
        if (List == null || Row == null) return;
        if (List.Active)
        {
            Close();
            return;
        }

        for (var i = 0; i < options.Count; i++)
        {
            // Each row's closure needs its own index; capturing i would leave every row with
            // options.Count.
            var (row, index) = (Row.Create(), i);
            foreach (var label in row.Object.Below<Label>()) label.Text = options[i];
            row.Clicked = () =>
            {
                // Closing comes first, so that Changed already finds the list hidden.
                Close();
                Value = index;
            };
            List.Add(row.Object);
        }

        List.Active = true;
    }

    bool IsOver(IReadOnlyList<SceneObject> hits)
    {
        for (var o = hits.Count > 0 ? hits[0] : null; o != null; o = o.Parent)
        {
            // A press on the choice itself counts as over the list, or it would close here and the
            // click after it would open the list again.
            if (o == List || o == Object) return true;
        }

        return false;
    }

    void Close()
    {
        if (List == null) return;
        List.Active = false;
        List.DestroyChildren();
    }

    void Show()
    {
        // Value is not limited to the options: with three of them, -1 or 3 shows an empty text.
        if (Label != null) Label.Text = value >= 0 && value < options.Count ? options[value] : "";
    }
}
