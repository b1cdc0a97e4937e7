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
    static readonly Outline GreenLine = new(Color.Parse("#1F5A2B"));

    readonly TaskCompletionSource<bool> answer = new();

    /// <summary>Ends with true when the yes button was pressed. Without a text there is no other button.</summary>
    public static Task<bool> Show(string title, string message, string yes, string? no)
    {
        var dialog = new Dialog();
        App.Current.Scenes.Lasting.Root.Add(dialog.Build(title, message, yes, no));
        return dialog.answer.Task;
    }

    SceneObject Build(string title, string message, string yes, string? no)
    {
        var buttons = new List<SceneObject>();
        if (no != null) buttons.Add(Choice("No", no, PaperButton, Ink, null, false));
        buttons.Add(Choice("Yes", yes, GreenButton, Color.White, GreenLine, true));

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
                        Part("Buttons", new Row { Gap = new(24, 0), SizesChildren = true }, buttons),
                    ],
                },
            ],
        };
    }

    /// <summary>Its place and size come from the column.</summary>
    static SceneObject Part(string name, Component component, List<SceneObject>? children = null) =>
        new(name) { Box = { Size = default }, Components = [component], Children = children ?? [] };

    SceneObject Choice(string name, string text, Sprite sprite, Color color, Outline? outline, bool value) => new(name)
    {
        Box = { Size = default },
        Components =
        [
            new Image { Sprite = sprite },
            new Button { Clicked = () => Close(value) },
            new LayoutSize { Preferred = new(340, 140), Flexible = new(1, 0) },
        ],
        Children =
        [
            new("Text")
            {
                Box = { Anchors = Anchors.Fill },
                Components = [new Label { Text = text, Size = 46, MinSize = 28, Color = color, Outline = outline, Margins = new(40, 20, 40, 14) }],
            },
        ],
    };

    void Close(bool value)
    {
        Object.Destroy();
        answer.TrySetResult(value);
    }
}
