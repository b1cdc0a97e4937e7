/*
 * Collects log lines from all threads in a short queue and counts the errors among them. OnLogged
 * touches only the queue and the counter, and OnFrame carries the counter over to the button's
 * label. Open builds the rows from what the queue holds at that moment, resets the counter and
 * starts listening for the back key; Close hides the page and stops listening.
 */
using System.Collections.Concurrent;
using Engine;

namespace Tiles;

/// <summary>Shows the newest lines of the log over the game. Closed, it is a small button that counts the errors.</summary>
public sealed class DebugConsole : Component
{
    /// <summary>Over all screens of the game, and under adverts.</summary>
    const int Order = 800;
    /// <summary>
    /// Beyond this the oldest lines are dropped, so the 101st line pushes out the first.
    /// </summary>
    const int MostLines = 100;
    const int MostLetters = 400;
    const float TextSize = 28;

    static readonly Color Ground = Color.Parse("#1D2433");

    /// <summary>
    /// Stores the page, the rows and the handle in the console's fields as it builds them, because
    /// Open and Close switch them later.
    /// </summary>
    public static readonly Template<DebugConsole> Template = new(console =>
    {
        var close = Pieces.RoundButton("Close", ButtonStyle.Coral, 112, Art.Close, console.Close).At(Anchors.MiddleAt(1, 1), -76, -76);
        console.rows = new("Lines")
        {
            Box = { Anchors = Anchors.FillTop },
            Components = [new Column { SizesChildren = true, Gap = new(0, 20), Align = Anchors.Top }, new FitToContent { Height = true }],
        };
        console.page = new("Log")
        {
            Active = false,
            Box = { Anchors = Anchors.Fill },
            Components = [new Image { Color = Ground.WithAlpha(0.94f), FillsWindow = true }, new HitArea()],
            Children =
            [
                new("View")
                {
                    Box = { Anchors = Anchors.Fill, Size = new(-60, -190), Position = new(0, -65) },
                    Components = [new Mask(), new HitArea(), new ScrollArea { Content = console.rows }],
                    Children = [console.rows],
                },
                close,
            ],
        };
        console.handle = new("Open Log")
        {
            Box = { Anchors = Anchors.Left, Size = new(104, 64) },
            Components = [new Image { Color = Ground.WithAlpha(0.7f) }, new Handle { Clicked = console.Open }],
            Children = [Texts.Fill(console.count)],
        };
        return new("Debug Console") { Box = { Anchors = Anchors.Fill }, Components = [new Canvas { Order = Order }, console], Children = [console.page, console.handle] };
    });

    /// <summary>Lines come from all threads.</summary>
    readonly ConcurrentQueue<LogLine> lines = new();

    readonly Label count = Texts.Value(TextSize);
    SceneObject page = null!, rows = null!, handle = null!;
    int errors;
    /// <summary>
    /// No real count is -1, so the first frame writes the label even when there are no errors.
    /// </summary>
    int shownErrors = -1;

    protected override void OnCreated() => App.Current.Logged += OnLogged;

    /// <summary>
    /// The console can be destroyed while it is open, so the key handler goes too. Removing one
    /// that was not added does nothing.
    /// </summary>
    protected override void OnDestroyed()
    {
        App.Current.Logged -= OnLogged;
        App.Current.Input.Pressed -= OnPressed;
    }

    protected override void OnFrame(float delta)
    {
        // The label is set only when the number has changed, not in each frame.
        if (shownErrors == errors) return;
        shownErrors = errors;
        count.Text = errors == 0 ? "Log" : $"Log {AnalyticsText.Of(errors)}";
        count.Color = errors == 0 ? Color.White : Inks.Strike;
    }

    static Color ColorOf(LogKind kind) => kind switch
    {
        LogKind.Info => Color.White,
        LogKind.Warning => Inks.Sun,
        _ => Inks.Strike,
    };

    /// <summary>A tap copies the whole line.</summary>
    static SceneObject Row(LogLine line)
    {
        // The limit applies to the label only: of a line with 450 letters the row shows 400 and an
        // ellipsis, while a tap copies all 450.
        var text = line.ToString().TrimEnd();
        var label = Texts.Sentence(TextSize);
        (label.Text, label.Color, label.Align) = (text.Length > MostLetters ? $"{text[..MostLetters]}…" : text, ColorOf(line.Kind), Anchors.Left);
        return new("Line") { Components = [label, new LayoutSize { Flexible = new(1, 0) }, new Button { Clicked = () => App.Current.Clipboard = text }] };
    }

    void OnLogged(LogLine line)
    {
        lines.Enqueue(line);
        while (lines.Count > MostLines) lines.TryDequeue(out _);
        // Several threads can log at once, and a plain increment could lose a count.
        if (line.Kind is LogKind.Error or LogKind.Exception) Interlocked.Increment(ref errors);
    }

    /// <summary>
    /// The rows are a snapshot with the newest line on top: what is logged while the page is open
    /// appears at the next opening. Setting the errors to zero makes the button count only those
    /// since the log was last opened.
    /// </summary>
    void Open()
    {
        rows.DestroyChildren();
        foreach (var line in lines.Reverse()) rows.Add(Row(line));
        (page.Active, handle.Active, errors) = (true, false, 0);
        App.Current.Input.Pressed += OnPressed;
    }

    void Close()
    {
        (page.Active, handle.Active) = (false, true);
        App.Current.Input.Pressed -= OnPressed;
    }

    /// <summary>The back key reaches nothing below the log.</summary>
    void OnPressed(Key key)
    {
        // Closes only if Take grants the key.
        if (key == Key.Escape && App.Current.Input.Take(key)) Close();
    }

    /// <summary>It can be dragged out of the way.</summary>
    sealed class Handle : Button, IDraggable
    {
        /// <summary>
        /// The pointer's movement is divided by the canvas scale to keep the button under the
        /// finger: at a scale of 2, a drag of 20 moves the box by 10.
        /// </summary>
        public void Dragged(PointerEvent e) => Object.Box.Position += e.Moved / Object.Above<Canvas>()!.Scale;
    }
}
