/*
 * Shows a card that slides in from above the window, stays for seven seconds and slides out again.
 * Show builds the scene object with the card as one of its components and adds it to the lasting
 * scene; OnStarted then runs the timing. A tap on the paper or on the close button goes through
 * Answer, which ends the card early. Both ways out meet in Vanish, where isLeaving lets only the
 * first one through.
 */
using Engine;
using Tiles;

namespace Desktop;

/// <summary>A notification at the top of the window. It slides in and leaves by itself.</summary>
sealed class NotificationCard : Component
{
    const int OverScreens = 29_000;
    const float Height = 190;
    const float SlideSeconds = 0.35f;
    const double ShowSeconds = 7;

    /// <summary>
    /// Set inside Build, which ends before the object joins the scene, so OnStarted and Vanish can
    /// rely on it.
    /// </summary>
    SceneObject paper = null!;
    bool isLeaving;

    /// <param name="title">In large letters.</param>
    /// <param name="text">Below it.</param>
    /// <param name="opened">The player has tapped it.</param>
    /// <param name="closed">The player wants to see no more of it.</param>
    public static NotificationCard Show(string title, string text, Action opened, Action closed)
    {
        var card = new NotificationCard();
        App.Current.Scenes.Lasting.Root.Add(card.Build(title, text, opened, closed));
        return card;
    }

    /// <summary>Also when it is on its way already.</summary>
    public void Vanish()
    {
        if (isLeaving || !Object.Exists()) return;
        // Set before the slide begins, so that a tap or the timer during those 0.35 seconds starts
        // no second one.
        isLeaving = true;
        Run(async stop =>
        {
            // Back to where Build placed it: 190 + 40 = 230 above its anchor at the top edge, out
            // of sight.
            await paper.Box.MoveTo(new(0, Height + 40), SlideSeconds).Ease(Ease.InQuad).Ended;
            Object.Destroy();
        });
    }

    protected override void OnStarted() => Run(async stop =>
    {
        await paper.Box.MoveTo(new(0, -24), SlideSeconds).Ease(Ease.OutCubic).Ended;
        await Wait.Seconds(ShowSeconds, stop);
        // Does nothing if a tap has sent the card away during the wait.
        Vanish();
    });

    void Answer(Action answer)
    {
        // A card gives one answer at most: a second tap, or one after the time is up, calls
        // neither action.
        if (isLeaving) return;
        Vanish();
        answer();
    }

    SceneObject Build(string title, string text, Action opened, Action closed) => new("Notification")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [this, new Canvas { Order = OverScreens }],
        Children =
        [
            paper = new("Paper")
            {
                Box = { Anchors = Anchors.Top, Size = new(1000, Height), Position = new(0, Height + 40) },
                Components = [new Image { Sprite = Art.Panel }, new Button { Clicked = () => Answer(opened) }],
                Children =
                [
                    new("Icon") { Box = { Anchors = Anchors.Left, Size = new(120, 120), Position = new(44, 0) }, Components = [new Image { Sprite = Sprite.Svg("art/icons/logo", 120, 120) }] },
                    Line("Title", title, Font.Bold, 42, Inks.Ink, 34),
                    Line("Text", text, Font.Bold, 34, Inks.SecondInk, -30),
                    Pieces.RoundButton("Close", ButtonStyle.Paper, 104, Art.Close, () => Answer(closed)).At(Anchors.Right, -36, 0),
                ],
            },
        ],
    };

    static SceneObject Line(string name, string text, Font font, float size, Color color, float y) => new(name)
    {
        Box = { Anchors = Anchors.Left, Size = new(644, 64), Position = new(196, y) },
        Components = [new Label { Text = text, Font = font, Size = size, MinSize = 22, Color = color, Align = Anchors.Left }],
    };
}
