using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>By the part of the image beside it that is seen.</summary>
public sealed class ImageProgressPiggyComponent : BaseProgressPiggyComponent
{
    protected override void ShowProgress(float progress) => Object.GetOrAdd<Image>().Fill = progress;
}
