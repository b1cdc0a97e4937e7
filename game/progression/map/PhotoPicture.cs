using Engine;

namespace Tiles;

/// <summary>A print in its white frame.</summary>
static class PhotoPicture
{
    /// <summary>The window of the frame, as parts of its size.</summary>
    static readonly Anchors Window = new(new(22 / 300f, 82 / 350f), new(278 / 300f, 328 / 350f), new(0.5f));

    /// <summary>The picture of the shadow is 20 wider than the frame on each side, of 300 x 350.</summary>
    static readonly Anchors ShadowPlace = new(new(-20 / 300f, -20 / 350f), new(320 / 300f, 370 / 350f), new(0.5f));

    public static SceneObject Build(Image print, float height, float tilt, params SceneObject[] marks)
    {
        print.Fit = ImageFit.Cover;
        return new("Photo")
        {
            Box = { Size = Art.Fit(Art.Polaroid, height) },
            Degrees = new(0, 0, tilt),
            Children =
            [
                new("Shadow") { Box = { Anchors = ShadowPlace, Position = new(height * 0.012f, height * -0.022f) }, Components = [new Image { Sprite = Art.PhotoShadow }] },
                new("Print") { Box = { Anchors = Window }, Components = [print] },
                new("Frame") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Art.Polaroid }] },
                .. marks,
            ],
        };
    }

    /// <summary>Lets a photo answer a press, for the button that holds it.</summary>
    public static ButtonLook Pressable(SceneObject photo) =>
        new() { Body = photo, Ground = photo.Below<Image>(inactive: true).First(image => image.Sprite == Art.Polaroid), GroundOff = Art.Polaroid };
}
