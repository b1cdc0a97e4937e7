using Engine;

namespace Tiles;

/// <summary>Dresses a button that leads to the daily challenge as the scrapbook of these days wants it. Its text stays.</summary>
sealed class DailyChallengeButtonInstantiator : Component
{
    readonly SceneObject body;
    readonly SceneObject[] usualLook;
    [Service] readonly DailyChallengeButtonsProvider buttonsProvider = null!;
    [Service] readonly Container container = null!;

    /// <param name="button">One of <see cref="Pieces"/>.</param>
    /// <param name="usualLook">What makes room for the scrapbook's own picture.</param>
    public DailyChallengeButtonInstantiator(SceneObject button, params SceneObject[] usualLook)
    {
        (body, this.usualLook) = (button.Get<ButtonLook>()!.Body, usualLook);
        button.Add(this);
    }

    protected override void OnStarted()
    {
        if (buttonsProvider.GetDailyChallengeButtonFromBundle() is not { } template) return;
        foreach (var part in usualLook) part.Active = false;
        body.Get<Image>()!.Enabled = false;
        container.Instantiate(template, body).Object.Index = 0;
    }
}
