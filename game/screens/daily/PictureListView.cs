/*
 * Creates each cell from the picture's template under the list's content, through the container,
 * and takes the cell height from the template's sample.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The pictures of a scrapbook, one below the other.</summary>
sealed class PictureListView(SceneObject content, Container container)
    : SimpleListView<DailyChallengePicture, DailyChallengePictureModel>(content, DailyChallengePicture.Template)
{
    public static float CellHeight => DailyChallengePicture.Template.Sample.Height;

    protected override DailyChallengePicture CreateCell() => container.Instantiate(DailyChallengePicture.Template, Content);
}
