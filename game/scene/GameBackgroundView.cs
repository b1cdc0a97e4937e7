using Engine;

namespace Tiles;

/// <summary>The picture behind the board. It covers the view, and comes a little closer when a game is opened.</summary>
public sealed class GameBackgroundView : Component
{
    const float ScaleToValue = 1.05f;
    const float ScaleInSeconds = 1;

    const float DimSeconds = 0.3f;

    static readonly Color Dimmed = Color.Parse("#9A8FAE");

    Tween? scaleIn;

    public Image Picture { get; set; } = null!;

    /// <summary>The camera that the picture fills.</summary>
    public CameraController GameCamera { get; set; } = null!;

    public float ScaleInFactor
    {
        get;
        private set
        {
            field = value;
            UpdateView();
        }
    } = 1;

    public void SetSprite(Sprite? sprite)
    {
        Picture.Sprite = sprite;
        UpdateView();
    }

    /// <summary>Steps back behind what is being explained.</summary>
    public void Dim(bool isDimmed)
    {
        Tween.KillAll(Picture);
        Picture.ColorTo(isDimmed ? Dimmed : Color.White, DimSeconds);
    }

    public void DoIntroScale()
    {
        ResetScale();
        scaleIn = Tween.To(this, () => ScaleInFactor, factor => ScaleInFactor = factor, ScaleToValue, ScaleInSeconds)
            .Ease(Curve.Smooth(0, 1, 1));
    }

    public void ResetScale()
    {
        scaleIn?.Kill();
        ScaleInFactor = 1;
    }

    protected override void OnStarted()
    {
        UpdateView();
        GameCamera.OrthographicSizeChanged += UpdateView;
    }

    protected override void OnDestroyed() => GameCamera.OrthographicSizeChanged -= UpdateView;

    void UpdateView()
    {
        if (Picture.Sprite is not { } sprite) return;
        // A sprite shows 100 units of its picture in one unit of the world.
        const float UnitsPerWorldUnit = 100;
        var view = GameCamera.Camera.PixelSize;
        var height = 2 * GameCamera.Camera.Size;
        var cover = MathF.Max(height * view.X / view.Y / sprite.Size.X, height / sprite.Size.Y);
        var scale = cover * UnitsPerWorldUnit * ScaleInFactor;
        Picture.Object.Scale = new(scale, scale, ScaleInFactor);
    }
}
