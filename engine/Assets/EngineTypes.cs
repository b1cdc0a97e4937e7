/*
 * Fills a DataTypes table with one builder for each component name, and a builder turns a
 * DataReader into a finished component. AddTo holds the table. Its builders set what is special to
 * a component, then pass it through Painted or Arranged, which read the members that visuals or
 * layout groups share. Settings and Range read the particle values. A fallback stands beside many
 * of the names, and the last two numbers given to Count are its bounds.
 */
namespace Engine;

/// <summary>The engine's own components as they are written in bundles. What could hurt when it is huge has a bound.</summary>
static class EngineTypes
{
    public static void AddTo(DataTypes types)
    {
        types.Add("Image", r => Painted(r, new Image
        {
            Sprite = r.Sprite("sprite"),
            Fit = r.Choice("fit", ImageFit.Auto),
            FillKind = r.Choice("fillKind", FillKind.Horizontal),
            Fill = r.Number("fill", 1),
        }));
        // MinSize and Outline stay null unless the data names them, so a missing member can be
        // told from a written one. Without the "light" flag the font is ExtraBold.
        types.Add("Label", r => Painted(r, new Label
        {
            Text = r.Text("text"),
            Font = r.Flag("light") ? Font.Bold : Font.ExtraBold,
            Size = r.Count("size", 40, 1, 400),
            MinSize = r.Has("minSize") ? r.Count("minSize", 1, 1, 400) : null,
            Outline = r.Has("outline") ? new(r.Color("outline")) : null,
            Align = r.Anchors("align"),
            Margins = r.Edges("margins"),
            Wraps = r.Flag("wraps"),
        }));
        types.Add("LocalisedLabel", r => new LocalisedLabel { Term = r.Text("term") });
        types.Add("Button", r => new Button { Clicked = r.Handler("clicked"), Interactable = r.Flag("interactable", true) });
        types.Add("HitArea", r => new HitArea { Size = r.Point("size") });
        types.Add("UiGroup", r => new UiGroup { Alpha = r.Number("alpha", 1), Interactable = r.Flag("interactable", true) });
        types.Add("Mask", _ => new Mask());
        types.Add("SortGroup", r => new SortGroup { Order = r.Count("order", 0, -10_000, 10_000) });
        types.Add("Row", r => Arranged(r, new Row()));
        types.Add("Column", r => Arranged(r, new Column()));
        // With no members given this is one column of cells of 100 by 100. Columns has 1 as its
        // lower bound, so that a grid has a column to fill.
        types.Add("Grid", r => Arranged(r, new Grid { CellSize = r.Point("cellSize", new(100)), Columns = r.Count("columns", 1, 1, 100) }));
        types.Add("LayoutSize", r => new LayoutSize { Min = r.Point("min"), Preferred = r.Point("preferred"), Flexible = r.Point("flexible") });
        types.Add("FitToContent", r => new FitToContent { Width = r.Flag("width"), Height = r.Flag("height") });
        // Content is the one member that must be there: without it the builder throws instead of
        // handing out a scroll area with nothing to move.
        types.Add("ScrollArea", r => new ScrollArea
        {
            Content = r.Part<SceneObject>("content") ?? throw new InvalidDataException("A scroll area has no content."),
            Vertical = r.Flag("vertical", true),
            Horizontal = r.Flag("horizontal"),
        });
        types.Add("Speaker", r => new Speaker { Sound = r.Sound("sound"), Loops = r.Flag("loops"), Volume = r.Number("volume", 1) });
        // The graph reader gets this same table along with the name. An animator without a graph
        // is refused here, before the constructor sees a null.
        types.Add("Animator", r => new Animator(r.Graph("graph", types) ?? throw new InvalidDataException("An animator has no graph.")));
        // Sprite and movement go into Settings, while colour and order are set on the component
        // itself by Painted.
        types.Add("Particles", r => Painted(r, new Particles { Settings = Settings(r) }));
        // Select is lazy: the name and hash of an entry are read when the BundleList walks through
        // the sequence, not on this line.
        types.Add("BundleList", r => new BundleList(r.List("bundles", r.Item).Select(bundle => (bundle.Text("name"), bundle.Text("hash")))));
    }

    /// <summary>
    /// Runs after the object initialiser of its caller, so a Color or Order set there would be
    /// overwritten. It returns the same object under its own type, which lets a builder be one
    /// expression.
    /// </summary>
    static T Painted<T>(DataReader r, T visual) where T : Visual
    {
        visual.Color = r.Color("color");
        visual.Order = r.Count("order", 0, -10_000, 10_000);
        return visual;
    }

    /// <summary>
    /// Like Painted, it writes to the group it was given and returns it, so a Grid keeps its
    /// CellSize and Columns.
    /// </summary>
    static T Arranged<T>(DataReader r, T group) where T : LayoutGroup
    {
        group.Padding = r.Edges("padding");
        group.Gap = r.Point("gap");
        group.Align = r.Anchors("align");
        group.SizesChildren = r.Flag("sizesChildren");
        return group;
    }

    /// <summary>
    /// Maximum, Rate and Burst are held to 500 because they decide how much work one component can
    /// cause. Rate and Burst fall back to 0, Maximum to 100.
    /// </summary>
    static ParticleSettings Settings(DataReader r) => new()
    {
        Sprite = r.Sprite("sprite"),
        Maximum = r.Count("maximum", 100, 0, 500),
        Rate = r.Count("rate", 0, 0, 500),
        Burst = r.Count("burst", 0, 0, 500),
        Duration = r.Number("duration"),
        Lifetime = Range(r, "lifetime", 1),
        Speed = Range(r, "speed", 1),
        Size = Range(r, "size", 1),
        Spin = Range(r, "spin", 0),
        Rotation = Range(r, "rotation", 0),
        Shape = r.Choice("shape", ParticleShape.Point),
        ShapeSize = r.Point("shapeSize"),
        Gravity = r.Point("gravity"),
        Drag = r.Number("drag"),
        SizeOverLife = r.Curve("sizeOverLife"),
        ColorOverLife = r.Gradient("colorOverLife"),
        Additive = r.Flag("additive"),
    };

    /// <summary>
    /// A range is written as a point, with X as the minimum and Y as the maximum. A missing member
    /// gives both ends the same value: "speed" with the fallback 1 becomes (1, 1), which leaves no
    /// spread.
    /// </summary>
    static (float Min, float Max) Range(DataReader r, string member, float otherwise)
    {
        var range = r.Point(member, new(otherwise));
        return (range.X, range.Y);
    }
}
