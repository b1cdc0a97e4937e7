using Engine;

namespace Tiles;

/// <summary>Shows a match-four tile: all have the same clover on their faces, over which a shine passes from time to time.</summary>
public sealed class TileViewMatch4 : TileViewClassic
{
    TileRainbowFXController rainbowFXController = null!;

    public static new readonly Template<TileViewMatch4> Template =
        new(view =>
        {
            var tile = Build(view, TileArt.BodyFour);
            var face = view.BodyFXController.Body;
            (face.Material, face.Values) = (TileMaterials.Rainbow, new());
            var spark = new Particles { Settings = TileBurst.Shine };
            face.Object.Add(new SceneObject("Spark") { Position = new(38, 44, 0), Components = [spark] });
            face.Object.Add(view.rainbowFXController = new() { TileRenderer = face, PassoverFinishSparkSystem = spark });
            return tile;
        });

    public override void SetTile(Tile tile)
    {
        base.SetTile(tile);
        rainbowFXController.Subscribe(BodyAnimator);
    }

    public override void Reset()
    {
        base.Reset();
        rainbowFXController.Unsubscribe();
    }
}
