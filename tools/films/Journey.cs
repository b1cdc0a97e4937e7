/*
 * Builds an animated scene in which three tiles at a time merge into a photo, and a logo with
 * turning rays ends it. OnCreated puts everything on one Sequence: Tell appends the steps of each
 * entry of Stops, then the logo follows. Picture creates the objects and adds them to the scene,
 * and Photo and Tile put their contents into what it returns.
 */
using System.Numerics;
using Engine;

namespace Films;

/// <summary>Tiles find each other, and each time a photo of the journey comes out of it. Without words, so that all understand it.</summary>
sealed class Journey : Component
{
    public const float Seconds = 8;
    public const string Music = "journey.ogg";

    const float SecondsForEachPhoto = 1.9f;

    /// <summary>
    /// Angle and End are the tilt in degrees and the position in which a photo comes to rest.
    /// </summary>
    static readonly (string Tile, string Place, float Angle, Vector2 End)[] Stops =
    [
        ("sailboat", "harbour", 9, new(-190, 330)),
        ("kite", "mountains", -8, new(200, 90)),
        ("shell", "islands", 5, new(-150, -260)),
    ];

    public static readonly Template<Journey> Template = new(journey => new("Journey")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [journey, new Image { Sprite = Sprite.Svg("art/backgrounds/game-lake", 1080, 1920), Fit = ImageFit.Cover }],
    });

    protected override void OnCreated()
    {
        var story = new Sequence();
        foreach (var (tile, place, angle, rest) in Stops) Tell(story, tile, place, angle, rest);

        var rays = Picture("art/parts/rays", new(1500));
        var logo = Picture("art/icons/logo", new(620));
        // The objects exist from the start, so a scale of zero hides them until their step comes.
        rays.Scale = logo.Scale = Vector3.Zero;
        story.Then(rays.ScaleTo(1, 0.5f).Ease(Ease.OutCubic)).With(logo.ScaleTo(1, 0.6f).Ease(Ease.OutBack))
            .Then(rays.TurnTo(new(0, 0, 30), 2).Ease(Ease.Linear));
    }

    /// <summary>
    /// With the longest tween of each step, a stop takes about 0.57 + 0.3 + 0.35 + 0.3 seconds plus
    /// the pause of 1.9 - 1.55 = 0.35, so close to SecondsForEachPhoto. Change the 1.55 along with
    /// these durations.
    /// </summary>
    void Tell(Sequence story, string tile, string place, float angle, Vector2 rest)
    {
        var photo = Photo(place);
        photo.Scale = Vector3.Zero;
        var tiles = new SceneObject[3];
        for (var i = 0; i < 3; i++)
        {
            tiles[i] = Tile(tile);
            tiles[i].Box.Position = new((i - 1) * 330, 1300);
        }

        // The tiles stand at x = -330, 0 and 330, the middle one offset in height. Durations of
        // 0.45, 0.51 and 0.57 let them arrive one after another.
        for (var i = 0; i < 3; i++) Add(tiles[i].Box.MoveTo(new((i - 1) * 330, i == 1 ? 120 : -60), 0.45f + i * 0.06f).Ease(Ease.OutBack), i == 0);
        for (var i = 0; i < 3; i++) Add(tiles[i].Box.MoveTo(Vector2.Zero, 0.3f).Ease(Ease.InBack), i == 0);
        for (var i = 0; i < 3; i++) Add(tiles[i].ScaleTo(0, 0.15f), i == 0);
        // With lets the photo grow while the tiles shrink at the same spot, so they seem to turn
        // into it.
        story.With(photo.ScaleTo(1.35f, 0.35f).Ease(Ease.OutBack)).Pause(SecondsForEachPhoto - 1.55f)
            .Then(photo.ScaleTo(0.85f, 0.3f)).With(photo.Box.MoveTo(rest, 0.3f)).With(photo.TurnTo(new(0, 0, angle), 0.3f));

        // The first tween of a group opens a new step and the others join it, so the three tiles
        // move together.
        void Add(Tween tween, bool isFirst) => _ = isFirst ? story.Then(tween) : story.With(tween);
    }

    SceneObject Photo(string place)
    {
        var photo = Picture("art/parts/polaroid", new(560, 653));
        photo.Add(new SceneObject("Place")
        {
            Box = { Size = new(470, 450), Position = new(0, 56) },
            Components = [new Image { Sprite = Sprite.Svg($"art/backgrounds/thumb-{place}", 630, 605) }],
        });
        return photo;
    }

    SceneObject Tile(string name)
    {
        var tile = Picture("art/parts/tile-body", new(218, 260));
        tile.Add(new SceneObject("Icon") { Box = { Size = new(170), Position = new(0, 17) }, Components = [new Image { Sprite = Sprite.Svg($"art/tiles/{name}", 170, 170) }] });
        return tile;
    }

    /// <summary>
    /// Already adds the picture to this component's object, so callers must not add it again.
    /// </summary>
    SceneObject Picture(string path, Vector2 size)
    {
        var picture = new SceneObject(path) { Box = { Size = size }, Components = [new Image { Sprite = Sprite.Svg(path, size.X, size.Y) }] };
        Object.Add(picture);
        return picture;
    }
}
