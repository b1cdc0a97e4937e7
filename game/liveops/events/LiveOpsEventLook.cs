using Engine;

namespace Tiles;

/// <summary>The pictures of an event, built in or out of the bundle of its theme. Only the icon differs in every look.</summary>
public sealed record LiveOpsEventLook(Sprite Icon)
{
    public Sprite Ribbon { get; init; } = Art.Ribbon;

    /// <summary>Around the letters on the ribbon.</summary>
    public Color RibbonLine { get; init; } = Inks.Coral;

    /// <summary>What looks out behind the upper edge of popups.</summary>
    public Sprite? Crown { get; init; }

    public Sprite BarFill { get; init; } = Art.BarFill;

    /// <summary>The photo of the intro, 780 x 552.</summary>
    public Sprite Landscape { get; init; } = Sprite.Svg("art/backgrounds/thumb-mountains", 630, 605);

    public Color PhotoCorners { get; init; } = Color.Parse("#3E78D6");

    /// <summary>Stands out of the photo over its lower edge.</summary>
    public PlacedPicture Foreground { get; init; } = new(Art.Rays, 620, new(0, 30), Inks.Sun.WithAlpha(0.7f));

    /// <summary>Comes out of the distance.</summary>
    public PlacedPicture Arriving { get; init; } = new(Icon, 400, new(0, 30));

    /// <summary>A golden tile without its picture, 126 x 150.</summary>
    public Sprite GoldenTile { get; init; } = TileArt.BodyGold;

    /// <summary>What it crumbles into.</summary>
    public IReadOnlyList<Color> Crumbs { get; init; } = TileBurst.Fragments.Colors;

    /// <summary>Out of a bundle. What it does not name looks as usual.</summary>
    public static LiveOpsEventLook Read(DataReader reader)
    {
        var usual = new LiveOpsEventLook(reader.Sprite("icon") ?? throw new InvalidDataException("The look of an event has no icon."));
        return usual with
        {
            Ribbon = reader.Sprite("ribbon") ?? usual.Ribbon,
            RibbonLine = reader.Color("ribbonLine", usual.RibbonLine),
            Crown = reader.Sprite("crown"),
            BarFill = reader.Sprite("barFill") ?? usual.BarFill,
            Landscape = reader.Sprite("landscape") ?? usual.Landscape,
            PhotoCorners = reader.Color("photoCorners", usual.PhotoCorners),
            Foreground = PlacedPicture.Read(reader.Item("foreground")) ?? usual.Foreground,
            Arriving = PlacedPicture.Read(reader.Item("arriving")) ?? usual.Arriving,
            GoldenTile = reader.Sprite("goldenTile") ?? usual.GoldenTile,
            Crumbs = reader.Has("crumbs") ? reader.List("crumbs", reader.Color) : usual.Crumbs,
        };
    }
}
