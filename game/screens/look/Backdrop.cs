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
    readonly Curtain curtain = new() { KeepsPlace = true };
    readonly Image dimming = new() { Color = Inks.Dim, FillsWindow = true };
    bool isDimmedFromBelow, hasEnded;

    public Backdrop(UIScreenWithoutIntent screen)
    {
        this.screen = screen;
        _ = new SceneObject("Backdrop")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [this, fade],
            Children = [Filling("Picture", curtain, picture), Filling("Dimming", dimming)],
        };

        static SceneObject Filling(string name, params Component[] components) => new(name) { Box = { Anchors = Anchors.Fill }, Components = [.. components] };
    }

    /// <summary>The player is to see what stands at the top of the screen behind.</summary>
    public bool LeavesTopClear { get; set; }

    /// <summary>Nothing stands before it. What opens above dims the same in its place, and not once more.</summary>
    public bool IsAlone { get; init; }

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
        isDimmedFromBelow = IsDimmedFromBelow();
        hasEnded = isDimmedFromBelow && !IsAlone;
        if (hasEnded) return;
        if (Keeper?.FindLeaving() is { } before) GoOnWith(before);
        else if (LeavesTopClear) (dimming.Sprite, dimming.Fit) = (Art.Dusk, ImageFit.Stretch);
        else Run(stop => ShowBehind(picture, stop));
        picture.Enabled &= picture.Texture != null;
        curtain.IsClosed = picture.Enabled;
        fade.FadeTo(1, AppearSeconds).Ease(Ease.OutQuad);
    }

    protected override void OnFrame(float delta)
    {
        if (hasEnded || IsScreenOpen) return;
        hasEnded = true;

        // The coin bar of the screen behind is there again, and belongs in the picture.
        if (!isDimmedFromBelow && Keeper?.TryKeep(this) == true) TakePhoto(picture);
        else Vanish();
    }

    protected override void OnDestroyed() => picture.Texture?.Dispose();

    /// <summary>
    /// Lets an image that appears show what lies behind it, blurred. Its texture is to be disposed with it. The dimming of a
    /// popup that is just leaving stays until then, so that nothing flashes up between.
    /// </summary>
    internal static async Task ShowBehind(Image image, CancellationToken stop)
    {
        foreach (var leaving in FindAll().Where(backdrop => backdrop.IsLeaving())) leaving.Vanish(AppearSeconds);
        var view = App.Current.Screen.Size;
        image.Texture = new(Width, Math.Max(1, Width * view.Y / view.X));
        image.Enabled = TakePhoto(image);
        if (image.Enabled) await LookAgain(image, stop);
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
        (picture.Texture, before.picture.Texture) = (before.picture.Texture, null);
        fade.Alpha = before.fade.Alpha;
        before.Object.Destroy();
        StepBack();
        Run(stop => LookAgain(picture, stop));
    }

    /// <summary>What is just leaving must not stay in the picture.</summary>
    static async Task LookAgain(Image image, CancellationToken stop)
    {
        await Wait.Seconds(SecondsToSettle, stop);
        TakePhoto(image);
    }

    /// <summary>Without the dimming of popups behind it: the game would be dimmed twice. False where nothing is drawn.</summary>
    static bool TakePhoto(Image image)
    {
        var fades = FindAll().Select(backdrop => (backdrop.fade, backdrop.fade.Alpha)).ToArray();
        foreach (var (fade, _) in fades) fade.Alpha = 0;
        var isTaken = image.Texture?.TakeBehind(image, Blur) == true;
        foreach (var (fade, alpha) in fades) fade.Alpha = alpha;
        return isTaken;
    }

    static IEnumerable<Backdrop> FindAll() => App.Current.Scenes.Current?.Root.Below<Backdrop>() ?? [];
}
