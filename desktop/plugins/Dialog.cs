using Engine;
using Halvark.UI;
using Tiles;

namespace Desktop;

/// <summary>A question above everything else, in place of the system's own dialogs. It looks like the game's popups.</summary>
sealed class Dialog : Component
{
    const int OverEverything = 30_000;
    const float Width = 760;
    const float Gap = 24;
    const float AboveContent = 120;
    const float BelowContent = 84;
    const float AroundText = 40;

    /// <summary>Longer ones are written smaller.</summary>
    const float LongestText = 900;

    readonly TaskCompletionSource<string> answer = new();

    /// <summary>Shows what lies behind.</summary>
    readonly Image picture = new() { Fit = ImageFit.Stretch };

    /// <summary>Null where there is nothing to write.</summary>
    TextField? field;

    /// <summary>What the back key answers.</summary>
    string refusal = "";

    bool isClosing;

    /// <summary>Ends with true when the yes button was pressed. Without a text there is no other button.</summary>
    public static async Task<bool> Show(string title, string message, string yes, string? no) =>
        await (no == null ? Ask(title, message, ("Yes", yes)) : Ask(title, message, ("No", no), ("Yes", yes))) == "Yes";

    /// <summary>Ends with the name of the button that was pressed. The last one is the way forward, the one before it the way back.</summary>
    public static Task<string> Ask(string title, string message, params (string Name, string Text)[] choices) => new Dialog().Open(title, message, choices);

    /// <summary>Null when the player does not want to write.</summary>
    public static async Task<string?> AskForText(string title, string message, string yes, string no)
    {
        var dialog = new Dialog { field = new() };
        var asked = dialog.Open(title, message, ("No", no), ("Yes", yes));
        dialog.field.Select();
        return await asked == "Yes" ? dialog.field.Text : null;
    }

    protected override void OnCreated() => App.Current.Input.Pressed += OnPressed;

    protected override void OnStarted() => Run(stop => Backdrop.ShowBehind(picture, stop));

    protected override void OnDestroyed()
    {
        App.Current.Input.Pressed -= OnPressed;
        picture.Texture?.Dispose();
    }

    Task<string> Open(string title, string message, params (string Name, string Text)[] choices)
    {
        refusal = choices[Math.Max(0, choices.Length - 2)].Name;
        App.Current.Scenes.Lasting.Root.Add(Build(title, message, choices));
        var animator = Object.Get<Animator>()!;
        animator.Trigger(UIScreenWithoutIntent.AnimatorTriggerOpen);
        animator.Advance(0);
        return answer.Task;
    }

    SceneObject Build(string title, string message, (string Name, string Text)[] choices)
    {
        var (heading, text) = (Texts.Title(62), Texts.Sentence(42));
        (heading.Text, text.Text) = (title, message);
        var sentence = Texts.Place(text, null, Anchors.Center, new(Width, 0));
        sentence.Box.Size = new(Width, MathF.Min(text.Preferred.Y, LongestText) + AroundText);
        List<SceneObject> content = [sentence, .. field == null ? [] : new[] { Answer(field) }, .. choices.Reverse().Select(Choice)];
        var height = content.Sum(part => part.Box.Size.Y) + Gap * (content.Count - 1);

        var sheet = new PopupSheet { BackgroundFade = new() { FadesAsOne = true } };
        sheet.Behind.Add(Filling(picture));
        sheet.Behind.Add(Filling(new() { Color = Inks.Dim, FillsWindow = true }));
        var tree = sheet.BuildTree(this, new(960, AboveContent + height + BelowContent), PopupSheet.Title(null, heading), null, new SceneObject("Content")
        {
            Box = { Anchors = Anchors.Top, Size = new(Width, height), Position = new(0, -AboveContent) },
            Components = [new Column { Gap = new(0, Gap) }],
            Children = content,
        });
        tree.Add(new Canvas { Order = OverEverything });
        return tree;
    }

    static SceneObject Filling(Image image) => new("Background") { Box = { Anchors = Anchors.Fill }, Components = [image] };

    static SceneObject Answer(TextField field)
    {
        field.Label = new Label { Font = Font.Bold, Size = 36, Color = Inks.Ink, Align = Anchors.TopLeft, Margins = new(30, 24, 30, 24), Wraps = true };
        return new("Answer")
        {
            Box = { Size = new(Width, 340) },
            Components = [new Image { Sprite = Art.Inset }, new HitArea(), field],
            Children = [new("Text") { Box = { Anchors = Anchors.Fill }, Components = [field.Label] }],
        };
    }

    SceneObject Choice((string Name, string Text) choice, int index)
    {
        var isWayForward = index == 0;
        var style = isWayForward ? ButtonStyle.Green : ButtonStyle.Paper;
        var label = Texts.On(style, isWayForward ? 60 : 46);
        label.Text = choice.Text;
        return Pieces.Button(choice.Name, style, isWayForward ? new(560, 160) : new(480, 130), () => Close(choice.Name), Texts.Place(label, null, Anchors.Fill, new(-84, 0)));
    }

    void OnPressed(Key key)
    {
        if (key == Key.Escape && !isClosing && App.Current.Input.Take(key)) Close(refusal);
    }

    /// <summary>Answers once it has gone: the next question takes a picture of what lies behind.</summary>
    void Close(string choice)
    {
        if (isClosing) return;
        isClosing = true;
        var animator = Object.Get<Animator>()!;
        animator.Trigger(UIScreenWithoutIntent.AnimatorTriggerClose);
        Run(async stop =>
        {
            await Wait.Until(() => animator.Current().NameHash == UIScreenWithoutIntent.AnimatorStateOff, stop);
            Object.Destroy();
            answer.SetResult(choice);
        });
    }
}
