using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// Dims and blurs what lies behind a popup. Of popups over each other only the lowest has one, and a popup that follows
/// another goes on with the same, see <see cref="BackdropKeeper"/>.
/// </summary>
public sealed class Backdrop : Component
{
    const float AppearSeconds = 0.2f;
    const float VanishSeconds = 0.16f;
    const double SecondsToSettle = 0.5;

    /// <summary>Small enough to be blurred within a frame; it shows nothing sharp.</summary>
    const int Width = 270;

    /// <summary>Seven units of the screen's 1080.</summary>
    const float Blur = 7f * Width / 1080;

    readonly UIScreenWithoutIntent screen;
    readonly UiGroup fade = new() { Alpha = 0 };
    readonly Image picture = new() { Fit = ImageFit.Stretch };
    readonly Image dimming = new() { Color = Inks.Dim, FillsWindow = true };
    Texture? texture;
    bool hasEnded;

    public Backdrop(UIScreenWithoutIntent screen)
    {
        this.screen = screen;
        _ = new SceneObject("Backdrop")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [this, fade],
            Children = [Filling("Picture", picture), Filling("Dimming", dimming)],
        };

        static SceneObject Filling(string name, Image image) => new(name) { Box = { Anchors = Anchors.Fill }, Components = [image] };
    }

    /// <summary>The player is to see what stands at the top of the screen behind.</summary>
    public bool LeavesTopClear { get; set; }

    BackdropKeeper? Keeper => (screen.Navigation as TileGameNavigation)?.Backdrops;

    bool IsScreenOpen => screen.Navigation.Stack.Contains(screen);

    /// <summary>Lets the player see what lies behind, though the popup may go on.</summary>
    public void Vanish(float delay = 0)
    {
        hasEnded = true;
        Tween.KillAll(fade);
        fade.FadeTo(0, VanishSeconds).Delay(delay).Ease(Ease.InQuad).OnEnd(Object.Destroy);
    }

    protected override void OnStarted()
    {
        hasEnded = IsDimmedFromBelow();
        if (hasEnded) return;
        if (Keeper?.FindLeaving() is { } before) GoOnWith(before);
        else if (LeavesTopClear) (dimming.Sprite, dimming.Fit) = (Art.Dusk, ImageFit.Stretch);
        else Run(Photograph);
        (picture.Texture, picture.Enabled) = (texture, texture != null);
        fade.FadeTo(1, AppearSeconds).Ease(Ease.OutQuad);
    }

    protected override void OnFrame(float delta)
    {
        if (hasEnded || IsScreenOpen) return;
        hasEnded = true;

        // The coin bar of the screen behind is there again, and belongs in the picture.
        if (Keeper?.TryKeep(this) == true) texture?.TakeBehind(picture, Blur);
        else Vanish();
    }

    protected override void OnDestroyed() => texture?.Dispose();

    /// <summary>What lies behind an image, small and blurred. Null where nothing is drawn.</summary>
    internal static Texture? TakePhoto(Image front)
    {
        var view = App.Current.Screen.Size;
        var photo = new Texture(Width, Math.Max(1, Width * view.Y / view.X));
        if (photo.TakeBehind(front, Blur)) return photo;
        photo.Dispose();
        return null;
    }

    /// <summary>It is to be seen, but its popup is gone or going.</summary>
    internal bool IsLeaving() => fade.Alpha > 0 && !IsScreenOpen;

    /// <summary>By another popup, with nothing opaque between.</summary>
    bool IsDimmedFromBelow()
    {
        var dimmed = screen.Parent!.Object.Below<Backdrop>().Select(backdrop => backdrop.screen).ToHashSet();
        return screen.Navigation.Stack.Reverse().SkipWhile(it => it != screen).Skip(1).TakeWhile(below => below.Transparent).Any(dimmed.Contains);
    }

    /// <summary>Out of the popup and below it, and below one that is leaving: that can be seen to its end.</summary>
    internal void StepBack()
    {
        if (Object.Get<Canvas>() != null) return;
        var order = Object.Above<Canvas>()!.Order - 1;
        Object.MoveUnder(screen.Parent!.Object, keepWorld: true);
        Object.Add(new Canvas { Order = order });
    }

    void GoOnWith(Backdrop before)
    {
        (texture, before.texture) = (before.texture, null);
        fade.Alpha = before.fade.Alpha;
        before.Object.Destroy();
        StepBack();
        Run(PhotographAgain);
    }

    async Task Photograph(CancellationToken stop)
    {
        texture = TakePhoto(picture);
        if (texture != null) await PhotographAgain(stop);
    }

    /// <summary>What is just leaving must not stay in the picture.</summary>
    async Task PhotographAgain(CancellationToken stop)
    {
        await Wait.Seconds(SecondsToSettle, stop);
        texture?.TakeBehind(picture, Blur);
    }
}
