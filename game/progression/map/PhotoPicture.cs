using Engine;

namespace Tiles;

/// <summary>A print in its white frame.</summary>
static class PhotoPicture
{
    /// <summary>The window of the frame, as parts of its size.</summary>
    static readonly Anchors Window = new(new(22 / 300f, 82 / 350f), new(278 / 300f, 328 / 350f), new(0.5f));

    public static SceneObject Build(Image print, float height, float tilt, params SceneObject[] marks)
    {
        print.Fit = ImageFit.Cover;
        return new("Photo")
        {
            Box = { Size = Art.Fit(Art.Polaroid, height) },
            Degrees = new(0, 0, tilt),
            Children =
            [
                new("Print") { Box = { Anchors = Window }, Components = [print] },
                new("Frame") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Art.Polaroid }] },
                .. marks,
            ],
        };
    }
}
