/*
 * Builds one scene out of a tile board, particles, a masked scrolling list, a faded group of
 * changing numbers and an animated notice. Recipe is the way in: it adds camera and background,
 * then the trees from Tiles and Screen. Two small components keep the scene busy, one by starting
 * the particles, the other by changing a label each frame. SpecimenTests relies on its colours and
 * places and on frames that allocate nothing, so a change here can break those checks.
 */
namespace Engine.Tests;

/// <summary>A scene that shows every feature of the engine at once. It is drawn by a test and measured by the benchmarks.</summary>
static class Specimen
{
    static readonly Sprite Panel = Sprite.Svg("art/parts/panel", 300, 300, new(120));
    static readonly Sprite Button = Sprite.Svg("art/parts/button-green", 160, 160, new(64));
    static readonly Sprite Spark = Sprite.Svg("art/parts/spark", 40, 40);

    /// <summary>
    /// Burst equals Maximum, so the first burst alone can use up all 300 particles. Each lives at
    /// least 0.8 seconds and keeps its full size for the first 60 percent of its life, then shrinks
    /// to nothing.
    /// </summary>
    static readonly ParticleSettings Sparks = new()
    {
        Sprite = Spark,
        Maximum = 300,
        Burst = 300,
        Rate = 300,
        Lifetime = (0.8f, 1.6f),
        Speed = (100, 500),
        Size = (24, 50),
        Spin = (-180, 180),
        Gravity = new(0, -300),
        SizeOverLife = new(new(0, 1), new(0.6f, 1), new(1, 0)),
        Colors = [Color.Parse("#FFD84D"), Color.Parse("#FF8A5B"), Color.Parse("#7A5AE0")],
    };

    public static SceneRecipe Recipe => new("Specimen", scene =>
    {
        scene.Root.Add(new SceneObject("Eye") { Position = new(0, 0, -10), Components = [new Camera { Size = 9.6f }] });
        // SpecimenTests looks for exactly this colour near the lower left edge of the picture, so
        // nothing else may cover that spot.
        scene.Root.Add(new SceneObject("Sea") { Scale = new(11, 20, 1), Components = [new Image { Color = Color.Parse("#2A8FA8") }] });
        scene.Root.Add(Tiles());
        scene.Root.Add(Screen());
        return new NoBindings();
    });

    static SceneObject Tiles()
    {
        var board = new SceneObject("Board") { Position = new(0, 2, 0) };
        for (var i = 0; i < 200; i++)
        {
            // Gives four layers of 50 tiles, seven to a row. Tile 57 is in layer 1 at place 7,
            // thus column 0 of row 1, at x = -4.05, y = -2.5 and z = -1. Each layer is shifted by
            // 0.3 and lies one unit nearer to the camera at z = -10.
            var (layer, place) = (i / 50, i % 50);
            board.Add(SpecimenTile.Make(i, new(place % 7 * 1.3f - 4.35f + layer * 0.3f, place / 7 * 1.4f - 4.2f + layer * 0.3f, -layer)));
        }

        return board;
    }

    static SceneObject Screen()
    {
        // Twenty rows of 90 with gaps of 10 need 1990 units of height, far more than the 500 of
        // the scroll box, so there is something to scroll and to mask.
        var list = new SceneObject("List")
        {
            Box = { Anchors = Anchors.FillTop },
            Components = [new Column { Gap = new(0, 10) }, new FitToContent { Height = true }],
            Children = [.. Enumerable.Range(1, 20).Select(Row)],
        };
        return new("Screen")
        {
            Components = [new Canvas()],
            Children =
            [
                new("Sparks") { Box = { Position = new(0, 300) }, Components = [new Particles { Settings = Sparks }, new PlaysParticles()] },
                new("Panel")
                {
                    Box = { Anchors = Anchors.Bottom, Position = new(-270, 20), Size = new(520, 620) },
                    Components = [new Image { Sprite = Panel }],
                    Children =
                    [
                        new("Scroll")
                        {
                            // The list must be both the scroll area's content and a child of this
                            // object: the one says what moves, the other puts it into the tree.
                            Box = { Size = new(400, 500) },
                            Components = [new Mask(), new ScrollArea { Content = list }, new HitArea()],
                            Children = [list],
                        },
                    ],
                },
                new("Faded")
                {
                    Box = { Anchors = Anchors.Bottom, Position = new(270, 20), Size = new(520, 620) },
                    Components = [new Image { Sprite = Panel }, new UiGroup { Alpha = 0.7f }],
                    Children = Counters(),
                },
                SpecimenNotice.Template.Create().Object,
            ],
        };
    }

    /// <summary>
    /// In the components below, Button is first the sprite field of this class and then the
    /// component type.
    /// </summary>
    static SceneObject Row(int chapter) => new("Row")
    {
        Box = { Size = new(380, 90) },
        Components = [new Image { Sprite = Button }, new Button()],
        Children =
        [
            new("Text")
            {
                Box = { Anchors = Anchors.Fill },
                Components = [new Label { Text = $"Chapter {chapter}", Size = 40, Outline = new(Color.Parse("#2F6A2A")) }],
            },
        ],
    };

    /// <summary>
    /// Two columns of ten: even numbers stand left with a fixed text, odd ones right with a
    /// changing number. The division is whole, so number 5 is in row 2, at x = 100 and y = 2 * -46
    /// + 210 = 118.
    /// </summary>
    static SceneObject[] Counters() => [.. Enumerable.Range(0, 20).Select(i => new SceneObject("Counter")
    {
        Box = { Position = new(i % 2 * 200 - 100, i / 2 * -46 + 210), Size = new(180, 44) },
        Components = i % 2 == 0
            ? [new Label { Text = "Points", Size = 34, Color = Color.Parse("#8A5A35") }]
            : [new Label { Size = 34, Color = Color.Parse("#3B2A4A") }, new Counter()],
    })];

    /// <summary>
    /// Needs a Particles component on the same object and waits for the start to play it.
    /// </summary>
    sealed class PlaysParticles : Component
    {
        protected override void OnStarted() => Object.Get<Particles>()!.Play();
    }

    /// <summary>Shows another number in each frame.</summary>
    sealed class Counter : Component
    {
        /// <summary>
        /// The texts are made once, up front, because formatting a number in each frame would
        /// allocate and fail the garbage test.
        /// </summary>
        static readonly string[] Numbers = [.. Enumerable.Range(0, 100).Select(i => $"{i * 37}")];

        /// <summary>
        /// Counts frames; the remainder wraps it around the 100 texts, so "3663" is followed by
        /// "0".
        /// </summary>
        int next;

        protected override void OnFrame(float delta) => Object.Get<Label>()!.Text = Numbers[next++ % Numbers.Length];
    }
}
