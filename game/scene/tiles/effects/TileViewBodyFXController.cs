using Engine;

namespace Tiles;

/// <summary>The face of a tile: its icon and its tint.</summary>
public sealed class TileViewBodyFXController : Component
{
    const float DefaultColorTweenLength = 1;

    public Image Body = null!;
    public Image Icon = null!;
    Tween? colorTweener;
    bool isShown = true;

    public Sprite? IconTexture
    {
        get => Icon.Sprite;
        set
        {
            Icon.Sprite = value;
            EnableRenderer(isShown);
        }
    }

    public Color Color
    {
        get => Body.Color;
        set => Body.Color = Icon.Color = value;
    }

    /// <summary>Without a length or an ease, a change that is not immediate takes a second and is linear.</summary>
    public void SetColor(Color color, bool immediate, float tweenLength = 0, Ease tweenEase = Ease.Unset)
    {
        colorTweener?.Kill();
        if (immediate)
        {
            Color = color;
            return;
        }

        colorTweener = Tween.To(this, () => Color, value => Color = value, color, tweenLength > 0 ? tweenLength : DefaultColorTweenLength)
            .Ease(tweenEase == Ease.Unset ? Ease.Linear : tweenEase);
    }

    public void EnableRenderer(bool enabled)
    {
        Body.Enabled = isShown = enabled;
        Icon.Enabled = enabled && IconTexture != null;
    }
}
