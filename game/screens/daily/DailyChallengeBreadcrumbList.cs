using Engine;

namespace Tiles;

/// <summary>A dot for each scrapbook that can be leafed to.</summary>
public sealed class DailyChallengeBreadcrumbList : Component
{
    static readonly Color Unselected = Color.Parse("#D9B27A");

    readonly List<SceneObject> crumbs = [];

    public static SceneObject Create(DailyChallengeBreadcrumbList list) =>
        new("Breadcrumbs") { Box = { Size = new(600, 24) }, Components = [list, new Row { Gap = new(14, 0) }] };

    /// <summary>A single page needs no dots.</summary>
    public void Init(int breadcrumbsToSpawn, int selectedCrumb)
    {
        Object.DestroyChildren();
        crumbs.Clear();
        for (var i = 0; i < breadcrumbsToSpawn && breadcrumbsToSpawn > 1; i++)
        {
            var crumb = new SceneObject("Crumb") { Box = { Size = new(20) }, Components = [new Image { Sprite = Art.Disc }] };
            crumbs.Add(crumb);
            Object.Add(crumb);
        }

        SetSelectedCrumb(selectedCrumb);
    }

    /// <summary>The nearest one when there is none of this number.</summary>
    public void SetSelectedCrumb(int selectedCrumb)
    {
        selectedCrumb = Math.Clamp(selectedCrumb, 0, Math.Max(0, crumbs.Count - 1));
        for (var i = 0; i < crumbs.Count; i++)
        {
            crumbs[i].Scale = new(i == selectedCrumb ? 1 : 0.7f);
            crumbs[i].Get<Image>()!.Color = i == selectedCrumb ? Inks.Brown : Unselected;
        }
    }
}
