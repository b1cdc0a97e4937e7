/*
 * Edits a string at a caret and shows it through a Label. Select takes the keyboard; typed text
 * and keys then arrive through IKeyboardUser and end in Insert, Remove or a move of the caret.
 * Insert and Remove write through Text, which stores, shows and then raises Changed, while
 * SetQuietly leaves Changed out. OnFrame draws the blinking caret while the field is selected, and
 * KeyboardLost takes it away and raises Ended. The caret is an index into the string and must stay
 * between 0 and its length.
 */
using System.Numerics;

namespace Engine;

/// <summary>A text that the player can change: one line, or several where its label wraps.</summary>
public sealed class TextField : Control, IKeyboardUser
{
    const float BlinkTime = 0.5f;

    string text = "";
    /// <summary>
    /// Counts UTF-16 units, and stands before the character at this index; at text.Length it stands
    /// behind the last one.
    /// </summary>
    int caret;
    float blink;
    SceneObject? caretMark;

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            SetQuietly(value);
            Changed?.Invoke(text);
        }
    }

    public TextKind Kind { get; set; }

    public Action<string>? Changed { get; set; }

    /// <summary>The player has finished typing.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public SceneObject? Hint { get; set; }

    bool HasLines => Label is { Wraps: true };

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(string text)
    {
        this.text = text;
        // A shorter text may end before the caret, which would make the next Insert throw.
        caret = Math.Min(caret, text.Length);
        Show();
    }

    void IKeyboardUser.Typed(string typed) => Insert(typed);

    void IKeyboardUser.KeyPressed(Key key)
    {
        var input = Ambient.Get<Input>();
        var isCommand = input.IsDown(Key.Control) || input.IsDown(Key.Meta);
        switch (key)
        {
            // Must stay before the general case for Enter, which would end the typing instead of
            // starting a new line.
            case Key.Enter when HasLines:
                input.Take(key);
                Insert("\n");
                break;
            case Key.Enter or Key.Escape:
                // It ends the writing only, and closes nothing.
                input.Take(key);
                // Ended is not raised here but in KeyboardLost, so that losing the keyboard in
                // another way ends the typing too.
                input.KeyboardUser = null;
                break;
            case Key.Backspace when caret > 0:
                Remove(Before(caret), caret);
                break;
            case Key.Delete when caret < text.Length:
                Remove(caret, After(caret));
                break;
            case Key.Left when caret > 0:
                MoveCaret(Before(caret));
                break;
            case Key.Right when caret < text.Length:
                MoveCaret(After(caret));
                break;
            case Key.Up when HasLines:
                MoveLine(1);
                break;
            case Key.Down when HasLines:
                MoveLine(-1);
                break;
            case Key.Home:
                MoveCaret(0);
                break;
            case Key.End:
                MoveCaret(text.Length);
                break;
            case Key.C when isCommand:
                // There is no selection, so the whole text is copied.
                Ambient.Current!.Clipboard = text;
                break;
            case Key.V when isCommand:
                Insert(Ambient.Current!.Clipboard);
                break;
        }
    }

    void IKeyboardUser.KeyboardLost()
    {
        IsSelected = false;
        caretMark?.Destroy();
        caretMark = null;
        Label?.Reveal(0);
        Ended?.Invoke(text);
    }

    protected override void OnEnabled()
    {
        // A long text ends at the sides of its box.
        Label?.Object.GetOrAdd<Mask>();
        // The label or the hint may have been assigned after the text, and their setters do not
        // show it.
        Show();
    }

    protected override void OnFrame(float delta)
    {
        if (!IsSelected || Label == null) return;
        blink += delta;
        caretMark ??= MakeCaret(Label);
        Label.Reveal(caret);
        var (place, size) = Label.CaretAt(caret);
        // The caret is 6% of the text's size wide but at least 2: size 50 gives 3, size 20 would
        // give 1.2 and gets 2.
        var (width, area) = (MathF.Max(2, size * 0.06f), Label.Object.Box.Rect);
        caretMark.Box.Size = new(width, size);
        // Keeps the whole width of the caret inside the label's box, even where the text runs past
        // its sides.
        caretMark.Position = new(MathF.Max(area.X + width / 2, MathF.Min(area.Right - width / 2, place.X)), place.Y + size * 0.36f, 0);
        // Visible in the first half of each second: blink 1.2 leaves 0.2 and shows it, 0.7 hides
        // it.
        caretMark.Active = blink % (2 * BlinkTime) < BlinkTime;
    }

    protected override void OnDisabled()
    {
        var input = Ambient.Get<Input>();
        // Another field may hold the keyboard by now, and must keep it.
        if (input.KeyboardUser == this) input.KeyboardUser = null;
    }

    /// <summary>Gives it the keyboard, as a click does.</summary>
    public void Select()
    {
        Ambient.Get<Input>().KeyboardUser = this;
        IsSelected = true;
        MoveCaret(text.Length);
    }

    public override void PointerClick(PointerEvent e)
    {
        base.PointerClick(e);
        // Comes after the base call, because Select puts the caret at the end and would undo the
        // clicked place.
        if (IsSelected && Label != null) MoveCaret(Label.IndexAt(Label.Object.Box.FromScreen(e.Position, e.Camera)));
    }

    private protected override void OnClicked() => Select();

    static SceneObject MakeCaret(Label label)
    {
        // As a child of the label's object the mark can be placed with the coordinates that
        // CaretAt gives.
        var mark = new SceneObject("Caret") { Box = { Size = new(2) }, Components = [new Image { Color = label.Color }] };
        label.Object.Add(mark);
        return mark;
    }

    void Insert(string typed)
    {
        // In a single line a pasted line break becomes a space. This comes before the caret moves,
        // since "\r\n" shrinks to one character.
        typed = typed.ReplaceLineEndings(HasLines ? "\n" : " ");
        var wanted = text.Insert(caret, typed);
        // An insertion is taken whole or not at all: one wrong character refuses all of a pasted
        // text.
        if (!Fits(wanted)) return;
        // Moves before Text is set, so that a listener of Changed already finds the caret behind
        // the new characters.
        caret += typed.Length;
        Text = wanted;
        blink = 0;
    }

    void Remove(int from, int to)
    {
        // Moved first, as SetQuietly only limits the caret to the length: Backspace at 2 in "abc"
        // must leave it at 1 in "ac", not at 2.
        MoveCaret(from);
        Text = text.Remove(from, to - from);
    }

    /// <summary>
    /// Restarting the blink shows the caret at once in its new place. The caller must pass a valid
    /// index.
    /// </summary>
    void MoveCaret(int to) => (caret, blink) = (to, 0);

    void MoveLine(int up)
    {
        var (place, size) = Label!.CaretAt(caret);
        // Looks for the index one text size above or below the caret, so the column is kept by
        // position and not by count of characters.
        MoveCaret(Label.IndexAt(place + new Vector2(0, up * size)));
    }

    /// <summary>
    /// Steps over a surrogate pair as one, so that no half of it is left: in "a😀" 3 leads to 1, and
    /// After leads from 1 to 3. The index must be above 0 here, and below the length in After.
    /// </summary>
    int Before(int index) => index > 1 && char.IsLowSurrogate(text[index - 1]) ? index - 2 : index - 1;

    int After(int index) => index + 1 < text.Length && char.IsHighSurrogate(text[index]) ? index + 2 : index + 1;

    /// <summary>A number that is still being typed fits too.</summary>
    bool Fits(string wanted)
    {
        if (Kind == TextKind.Text) return true;
        var digits = wanted.AsSpan(wanted.StartsWith('-') ? 1 : 0);
        // Only the first point of a decimal is let through: "1." and "-" fit, "1.2.3" fails at its
        // second point. An integer has -1 here, which matches no index.
        var point = Kind == TextKind.Decimal ? digits.IndexOf('.') : -1;
        for (var i = 0; i < digits.Length; i++)
        {
            if (i != point && !char.IsAsciiDigit(digits[i])) return false;
        }

        return true;
    }

    void Show()
    {
        // Plain, so that what the player types is not read as tags.
        if (Label != null) (Label.IsPlain, Label.Text) = (true, text);
        if (Hint != null) Hint.Active = text.Length == 0;
    }
}
