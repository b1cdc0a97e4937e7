using Engine;

namespace Halvark.Ads;

/// <summary>Lies over the game while an advert comes and goes, so that no tap meant for the advert reaches the game.</summary>
sealed class AdBlocker(AdManager adManager)
{
    /// <summary>The adverts themselves lie above it.</summary>
    public const int Order = 30000;

    SceneObject? blocker;

    public void Enable()
    {
        if (blocker.Exists()) return;
        blocker = new("AdBlocker")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [new Canvas { Order = Order }],
            Children = [new("Button") { Box = { Anchors = Anchors.Fill }, Components = [new Button { Clicked = TellOfClick }] }],
        };
        App.Current.Scenes.Lasting.Root.Add(blocker);
    }

    public void Disable()
    {
        if (blocker.Exists()) blocker.Destroy();
        blocker = null;
    }

    void TellOfClick() => adManager.Proxy.Analytics.SendAdEvent("Ad_Blocker_Click");
}
