/*
 * Shows one place of a category, either as a photo with its name or as an empty frame with a lock
 * and the level that brings it. ModelUpdated decides by whether the model has a picture, and it
 * runs again when the page replaces the model after a click. A new photo can regain its colours,
 * but just on the first model a cell gets.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A photo on the page of its category.</summary>
public sealed class ElementPhotoContainer : ListViewCell<ElementPhotoContainerModel>
{
    const float SecondsBeforeDeveloping = 0.4f;

    static readonly Color EmptyColor = Color.Parse("#D6D3E4");
    static readonly float[] Tilts = [-3, 2.2f, -1.6f, 3.2f, -2.4f];

    public static readonly Template<ElementPhotoContainer> Template = new(cell =>
    {
        var name = Texts.Place(Texts.Heading(46), null, Anchors.MiddleAt(0.5f, 0.12f), new(390, 70));
        name.Add(cell.nameText);
        cell.photo = PhotoPicture.Build(cell.image, 520, tilt: 0,
            name,
            cell.empty = Pieces.Picture(Art.Lock, 120).At(Anchors.MiddleAt(0.5f, 0.6f)),
            cell.redPip = Pieces.Picture(Art.Pip, 66).At(Anchors.MiddleAt(0.97f, 0.97f)));
        return new("Photo")
        {
            Box = { Size = new(470, 560) },
            Components = [cell, cell.button, ButtonLook.CreateAnimation(), PhotoPicture.Pressable(cell.photo), Pieces.Clicks(), new HitArea()],
            Children = [cell.photo],
        };
    });

    readonly HalvarkButton button = new();
    readonly Image image = new() { Material = PhotoColours.Regaining };
    readonly LocalisedLabel nameText = new();
    SceneObject photo = null!, empty = null!, redPip = null!;

    public event Action<ElementPhotoContainerModel>? Clicked;

    /// <summary>
    /// Hands over the model of the moment. Empty places do not get here by a press, as their button
    /// is not interactable.
    /// </summary>
    protected override void OnCreated() => button.Clicked += () => Clicked?.Invoke(Model);

    protected override void ModelUpdated()
    {
        var hasPhoto = Model.Polaroid != null;
        // Position counts across rows, so the tilts do not start again in each row: position 6
        // takes tilt 1, 2.2 degrees.
        photo.Degrees = new(0, 0, Tilts[Model.Position % Tilts.Length]);
        (image.Sprite, image.Color) = (Model.Polaroid, hasPhoto ? Color.White : EmptyColor);
        (button.Interactable, empty.Active, redPip.Active) = (hasPhoto, !hasPhoto, hasPhoto && Model.Unseen);
        if (hasPhoto)
        {
            Texts.SetPlace(nameText, Model.PlaceName);
        }
        else
        {
            nameText.Term = Model.OpeningLevel == null ? "" : "2.02/home/play_level_n";
            nameText.Set("Param0", $"{Model.OpeningLevel}");
        }

        // Opening a photo sets a model again, and without the first check that could replay the
        // development.
        if (!InitialModelUpdate || !Model.Unseen || !Model.ShowUnlockingAnimation) return;
        // The colours are taken away at once, as the rise starts 0.4 seconds later and the
        // finished photo would show until then. It is done after 1.3 seconds.
        image.Values = PhotoColours.Of(0);
        PhotoColours.Rise(image, 0, 1, 0.9f).Delay(SecondsBeforeDeveloping);
    }
}
