using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A photo as large as the screen is high. The player looks around in it.</summary>
public sealed class PolaroidScreen : UIScreen<PolaroidScreenIntent>
{
    /// <summary>It drifts a little at first, which invites to take hold of it.</summary>
    const float FirstGlide = -420;

    /// <summary>About as wide as a photo on the page of its category.</summary>
    const float FirstScale = 0.4f;
    const float GrowSeconds = 0.24f;

    public static readonly Template<PolaroidScreen> Template = new(screen => PageFrame.Build(screen, new() { Color = Color.Parse("#2A1838") },
        new("View")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [new HitArea(), new Mask(), screen.scrollArea, screen.dragHandler],
            Children = [screen.scrollArea.Content = new("Photo") { Box = { Anchors = Anchors.FillLeft }, Components = [screen.background] }],
        },
        new("Name") { Box = { Anchors = Anchors.Bottom, Size = new(560, 130), Position = new(0, 90) }, Components = [new Image { Sprite = Art.Card }], Children = [screen.name] },
        Pieces.RoundButton("Close", ButtonStyle.Coral, 112, Art.Close, screen.Close).At(Anchors.TopRight, -20, -44)));

    readonly ScrollArea scrollArea = new() { Vertical = false, Horizontal = true };
    readonly DragHandler dragHandler = new();
    readonly Image background = new() { Fit = ImageFit.Cover };
    readonly LocalisedLabel nameText = new();
    readonly SceneObject name = Texts.Place(Texts.Heading(54), null, Anchors.Fill, new(-70, -30), new(0, 4));
    bool hasLoggedScroll;

    public PolaroidScreen() => name.Add(nameText);

    /// <summary>Out of the place where the player has tapped it.</summary>
    public void GrowFrom(SceneObject place)
    {
        var view = scrollArea.Object;
        view.WorldPosition = place.WorldPosition;
        view.Scale = new(FirstScale);
        view.Box.MoveTo(Vector2.Zero, GrowSeconds).Ease(Ease.OutCubic);
        view.ScaleTo(1, GrowSeconds).Ease(Ease.OutCubic);
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        Texts.SetPlace(nameText, Intent.Photo.PlaceName);
        dragHandler.EndDrag += LogScroll;
        PolaroidJournalAnalytics.LogPolaroidShown(Intent.Photo.Theme);
        if (Intent.Photo.Polaroid is not { } photo) return;
        var view = scrollArea.Object.Box.Rect;
        background.Sprite = photo;
        Run(stop => Sharpen(photo.PaintedFor(Art.Fit(photo, view.Height)), stop));
        scrollArea.Content.Box.Size = new(MathF.Max(view.Width, view.Height * photo.Size.X / photo.Size.Y), 0);
        scrollArea.Velocity = new(FirstGlide, 0);
    }

    /// <summary>To paint it as large as this takes longer than the screen needs to open.</summary>
    async Task Sharpen(Sprite photo, CancellationToken stop)
    {
        await photo.Paint().WaitAsync(stop);
        background.Sprite = photo;
    }

    void LogScroll(PointerEvent e)
    {
        if (!hasLoggedScroll) PolaroidJournalAnalytics.LogPolaroidScroll(Intent.Photo.Theme, Intent.Photo.Unseen);
        hasLoggedScroll = true;
    }
}
