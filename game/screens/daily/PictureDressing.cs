/*
 * Builds four corners and four sockets for stickers around a picture, then colours and fills them
 * by the picture's index. The constructor makes the parts once; Dress can be called again with
 * another index and sets anew all that depends on it. It uses no chance, and the index must not be
 * negative, as it picks from arrays by remainder.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Holds a picture on its page: four corners of one colour, and two stickers.</summary>
sealed class PictureDressing : Component
{
    const float CornerSize = 88;
    const float StickersRotation = 10;

    static readonly Sprite Corner = Sprite.Svg("art/parts/photo-corner", 100, 100);
    static readonly Color[] CornerColors = [.. new[] { "#EA4F54", "#1FA3A6", "#F7B934", "#4F88E6" }.Select(Color.Parse)];
    static readonly Sprite[] StickersSprites = [Art.Tape, .. new[] { "shell", "starfish", "hibiscus", "leaf", "butterfly" }.Select(name => Sprite.Svg($"art/tiles/{name}", 92, 92))];

    readonly List<Image> corners = [];
    readonly List<Image> stickersSockets = [];

    /// <param name="size">Of the picture with its white edge.</param>
    public PictureDressing(Vector2 size)
    {
        var dressing = new SceneObject("Dressing") { Box = { Size = size }, Components = [this] };
        // The order goes round the picture, because corner i is turned by 90 * i degrees; another
        // order would turn the corners the wrong way. The offset pulls each one inwards: (0, 1)
        // gives (30, -30).
        Vector2[] places = [new(0, 1), new(0, 0), new(1, 0), new(1, 1)];
        for (var i = 0; i < places.Length; i++)
        {
            var corner = Pieces.Picture(Corner, CornerSize).At(Anchors.MiddleAt(places[i].X, places[i].Y), (0.5f - places[i].X) * 60, (0.5f - places[i].Y) * 60);
            corner.Degrees = new(0, 0, 90 * i);
            corners.Add(corner.Get<Image>()!);
            dressing.Add(corner);
        }

        foreach (var place in new Vector2[] { new(0.16f, 1), new(0.4f, 1), new(0.72f, 1), new(0.3f, 0) })
        {
            var socket = new SceneObject("Sticker") { Box = { Anchors = Anchors.MiddleAt(place.X, place.Y) }, Components = [new Image()] };
            stickersSockets.Add(socket.Get<Image>()!);
            dressing.Add(socket);
        }
    }

    public float CornersScale
    {
        set
        {
            foreach (var corner in corners) corner.Object.Scale = new(value);
        }
    }

    /// <summary>By the place of the picture in its book, so that it looks the same each time it is seen.</summary>
    public void Dress(int index)
    {
        foreach (var corner in corners) corner.Color = CornerColors[index % CornerColors.Length];
        for (var i = 0; i < stickersSockets.Count; i++)
        {
            var socket = stickersSockets[i];
            // Two of the four sockets are seen: 0 and 2 for an even index, 1 and 3 for an odd one.
            socket.Object.Active = (i + index) % 2 == 0;
            // The whole division gives the two visible sockets neighbouring sprites. Index 3 shows
            // sockets 1 and 3 with sprites 0 and 1.
            socket.Sprite = StickersSprites[(index * 2 + i / 2) % StickersSprites.Length];
            socket.SetNaturalSize();
            // Gives -10, 0 or 10 degrees.
            socket.Object.Degrees = new(0, 0, (i + index) % 3 * StickersRotation - StickersRotation);
        }
    }
}
