using Engine;

namespace Desktop;

/// <summary>A question above everything else, in place of the system's own dialogs.</summary>
sealed class Dialog : Component
{
    const int OverEverything = 30_000;

    static readonly Color Ink = Color.Parse("#43304F");
    static readonly Color SecondInk = Color.Parse("#7D6478");
    static readonly Color Dimming = Color.Parse("#2A1838") with { A = 0.68f };
    static readonly Sprite Paper = Sprite.Svg("art/parts/panel", 300, 300, new(120, 120, 120, 120));
    static readonly Sprite PaperButton = Sprite.Svg("art/parts/button-paper", 160, 160, new(64, 64, 64, 64));
    static readonly Sprite GreenButton = Sprite.Svg("art/parts/button-green", 160, 160, new(64, 64, 64, 64));
    static readonly Sprite Inset = Sprite.Svg("art/parts/inset", 96, 96, new(36));
    static readonly Outline GreenLine = new(Color.Parse("#1F5A2B"));

    readonly TaskCompletionSource<string> answer = new();

    /// <summary>Null where there is nothing to write.</summary>
    TextField? field;

    /// <summary>What the back key answers.</summary>
    string refusal = "";

    /// <summary>Ends with true when the yes button was pressed. Without a text there is no other button.</summary>
    public static async Task<bool> Show(string title, string message, string yes, string? no) =>
        await (no == null ? Ask(title, message, ("Yes", yes)) : Ask(title, message, ("No", no), ("Yes", yes))) == "Yes";

    /// <summary>Ends with the name of the button that was pressed. The last one is the way forward, the one before it the way back.</summary>
    public static Task<string> Ask(string title, string message, params (string Name, string Text)[] choices)
    {
        var dialog = new Dialog();
        App.Current.Scenes.Lasting.Root.Add(dialog.Build(title, message, choices));
        return dialog.answer.Task;
    }

    /// <summary>Null when the player does not want to write.</summary>
    public static async Task<string?> AskForText(string title, string message, string yes, string no)
    {
        var dialog = new Dialog { field = new() };
        App.Current.Scenes.Lasting.Root.Add(dialog.Build(title, message, [("No", no), ("Yes", yes)]));
        dialog.field.Select();
        return await dialog.answer.Task == "Yes" ? dialog.field.Text : null;
    }

    protected override void OnCreated() => App.Current.Input.Pressed += OnPressed;

    protected override void OnDestroyed() => App.Current.Input.Pressed -= OnPressed;

    SceneObject Build(string title, string message, (string Name, string Text)[] choices)
    {
        refusal = choices[Math.Max(0, choices.Length - 2)].Name;
        var buttons = choices.Select((choice, i) => i == choices.Length - 1
            ? Choice(choice, GreenButton, Color.White, GreenLine)
            : Choice(choice, PaperButton, Ink, null)).ToList();

        return new("Dialog")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [this, new Canvas { Order = OverEverything }],
            Children =
            [
                new("Dimming") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Color = Dimming }, new HitArea()] },
                new("Paper")
                {
                    Box = { Size = new(900, 0) },
                    Components =
                    [
                        new Image { Sprite = Paper },
                        new Column { Padding = new(84, 90, 84, 84), Gap = new(0, 42), SizesChildren = true },
                        new FitToContent { Height = true },
                    ],
                    Children =
                    [
                        Part("Title", new Label { Text = title, Size = 52, Color = Ink, Wraps = true }),
                        Part("Message", new Label { Text = message, Font = Font.Bold, Size = 38, Color = SecondInk, Wraps = true }),
                        .. field == null ? [] : new[] { Answer(field) },
                        Part("Buttons", new Row { Gap = new(24, 0), SizesChildren = true }, buttons),
                    ],
                },
            ],
        };
    }

    /// <summary>Its place and size come from the column.</summary>
    static SceneObject Part(string name, Component component, List<SceneObject>? children = null) =>
        new(name) { Box = { Size = default }, Components = [component], Children = children ?? [] };

    static SceneObject Answer(TextField field)
    {
        field.Label = new Label { Font = Font.Bold, Size = 36, Color = Ink, Align = Anchors.TopLeft, Margins = new(30, 24, 30, 24), Wraps = true };
        return new("Answer")
        {
            Box = { Size = default },
            Components = [new Image { Sprite = Inset }, new HitArea(), field, new LayoutSize { Preferred = new(732, 340) }],
            Children = [new("Text") { Box = { Anchors = Anchors.Fill }, Components = [field.Label] }],
        };
    }

    SceneObject Choice((string Name, string Text) choice, Sprite sprite, Color color, Outline? outline) => new(choice.Name)
    {
        Box = { Size = default },
        Components =
        [
            new Image { Sprite = sprite },
            new Button { Clicked = () => Close(choice.Name) },
            new LayoutSize { Preferred = new(220, 140), Flexible = new(1, 0) },
        ],
        Children =
        [
            new("Text")
            {
                Box = { Anchors = Anchors.Fill },
                Components = [new Label { Text = choice.Text, Size = 46, MinSize = 28, Color = color, Outline = outline, Margins = new(40, 20, 40, 14) }],
            },
        ],
    };

    void OnPressed(Key key)
    {
        if (key == Key.Escape && App.Current.Input.Take(key)) Close(refusal);
    }

    void Close(string choice)
    {
        Object.Destroy();
        answer.TrySetResult(choice);
    }
}
