using Engine;

namespace Halvark.Ads;

/// <summary>Plays a film over the whole screen. The player can close it after a while, and at its end at the latest.</summary>
sealed class VideoCanvas : Component
{
    static readonly Sprite Cross = Sprite.Svg("ads/close", 96, 96);

    readonly TaskCompletionSource<string?> closed = new();
    readonly Video video = new();
    readonly Image picture = new() { Fit = ImageFit.KeepRatio, FillsWindow = true };
    SceneObject closeButton = null!;
    float closeDelay, time;

    /// <summary>Ends with what went wrong, or with null after the player has closed it.</summary>
    public Task<string?> Closed => closed.Task;

    /// <summary>It would fail again.</summary>
    public bool IsFilmBroken { get; private set; }

    public static VideoCanvas Play(string path, float closeDelay, Action clicked)
    {
        var canvas = new VideoCanvas { closeDelay = closeDelay };
        canvas.closeButton = new("Close")
        {
            Active = false,
            Box = { Anchors = Anchors.TopRight, Size = new(130), Position = new(-30, -30) },
            Components = [new Image { Sprite = Cross, Fit = ImageFit.KeepRatio }, new Button { Clicked = () => canvas.Close(null) }],
        };
        var speaker = new Speaker { Volume = App.Current.Preferences.Get(SoundManager.SoundEnabledPrefsKey, 1) };
        App.Current.Scenes.Lasting.Root.Add(AdPieces.Canvas("HalvarkAdsCanvas", above: 1, canvas,
            new("Ground") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Color = Color.Black, FillsWindow = true }, new Button { Clicked = clicked }] },
            new("Film") { Box = { Anchors = Anchors.Fill }, Components = [canvas.picture, canvas.video, speaker] },
            canvas.closeButton));
        canvas.video.Source = path;
        canvas.video.Ended = () => canvas.closeButton.Active = true;
        canvas.video.Failed = fault =>
        {
            canvas.IsFilmBroken = true;
            canvas.Close(fault);
        };
        canvas.video.Play();
        return canvas;
    }

    protected override void OnCreated() => App.Current.Input.Pressed += OnPressed;

    protected override void OnFrame(float delta)
    {
        picture.Texture = video.Texture;
        if (video.IsPlaying) time += delta;
        if (time >= closeDelay) closeButton.Active = true;
    }

    /// <summary>Whoever waits for the player must not wait for ever.</summary>
    protected override void OnDestroyed()
    {
        App.Current.Input.Pressed -= OnPressed;
        closed.TrySetResult("The film was taken off the screen.");
    }

    /// <summary>The back key presses the cross, and reaches nothing below the film.</summary>
    void OnPressed(Key key)
    {
        if (key == Key.Escape && App.Current.Input.Take(key) && closeButton.Active) Close(null);
    }

    void Close(string? fault)
    {
        closed.TrySetResult(fault);
        Object.Destroy();
    }
}
