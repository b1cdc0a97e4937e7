using Engine;

namespace Halvark.UI;

/// <summary>Fills a picture clockwise.</summary>
public sealed class CircleProgressbar : Component
{
    /// <summary>The image beside it, when none is set.</summary>
    public Image ProgressBarImage
    {
        get => field ??= Object.Get<Image>() ?? throw new InvalidOperationException($"'{Object.Name}' has no image to fill.");
        init;
    }

    /// <summary>0 to 1.</summary>
    public float Progress
    {
        get => ProgressBarImage.Fill;
        set => ProgressBarImage.Fill = value;
    }
}
