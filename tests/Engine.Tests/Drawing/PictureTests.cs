/*
 * Draws frames with a TestHost and compares single pixels with the colours that the scene should
 * give. A test adds objects to the canvas, often made by Area, and calls Expect, which runs a
 * short frame, draws it and reads one pixel. Tests of painting beside the frames use a host of
 * their own and hold back the reading of a picture with an event, a barrier or a pause.
 * DrawChanges draws only what differs from the last time. The art must be written before a host
 * exists, hence the static constructor.
 */
using System.Globalization;
using System.Numerics;

namespace Engine.Tests;

/// <summary>Reads pixels of drawn frames. The view has 540 x 960 of them, half as many as canvas units.</summary>
public sealed class PictureTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0);
    static readonly Color Blue = new(0, 0, 1);

    // Swedes write minus with a sign of their own, which no shader understands.
    readonly TestHost host = new(new() { Culture = CultureInfo.GetCultureInfo("sv-SE") });
    readonly SceneObject canvas = new("Canvas") { Components = [new Canvas()] };

    // An application looks only once for what there is.
    static PictureTests() => AddArt("frame", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><path d="M0 0h100v100H0z" fill="#f00"/><path d="M4 4h92v92H4z" fill="#00f"/></svg>
        """);

    public PictureTests()
    {
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(canvas);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_front_one_covers_and_a_group_fades_all_of_its_own()
    {
        canvas.Add(Area(200, new Image { Color = Red }));
        canvas.Add(new("group") { Box = { Size = new(200, 200) }, Components = [new UiGroup { Alpha = 0.5f }], Children = [Area(100, new Image { Color = Blue })] });

        // Blue reaches 50 units from the middle and red 100, so the three places hit both, red
        // alone and neither. Half blue over red gives (0.5, 0, 0.5).
        Expect(new(0.5f, 0, 0.5f), 0, 0);
        Expect(Red, 70, 0);
        Expect(Color.Black, 110, 0);
    }

    [Fact]
    public void What_fades_as_one_lets_nothing_shine_through_from_its_own_depth()
    {
        var group = new UiGroup { FadesAsOne = true, Alpha = 0.5f };
        var half = new SceneObject("half") { Box = { Size = new(60, 60) }, Components = [new UiGroup { Alpha = 0.5f }], Children = [Area(60, new Image { Color = Red })] };
        canvas.Add(Area(300, new Image { Color = Red }));
        canvas.Add(new("group") { Box = { Size = new(200, 200) }, Components = [group], Children = [Area(200, new Image()), Area(100, new Image { Color = Blue }), half] });
        canvas.Add(Area(20, new Image { Color = Blue }));

        Expect(Blue, 0, 0);
        // Within the group, half red over blue is (0.5, 0, 0.5). The whole then covers the red
        // behind by half, which gives (0.75, 0, 0.25).
        Expect(new(0.75f, 0, 0.25f), 20, 0);
        // Only the red behind the group shines through the blue, not the white area that lies
        // under it in the same group.
        Expect(new(0.5f, 0, 0.5f), 40, 0);
        Expect(new(1, 0.5f, 0.5f), 70, 0);
        Expect(Red, 110, 0);
        group.Alpha = 1;
        Expect(Color.White, 70, 0);
    }

    [Fact]
    public void Two_that_happen_to_fade_alike_remain_two()
    {
        foreach (var color in (Color[])[Red, Blue])
            canvas.Add(new("group") { Components = [new UiGroup { FadesAsOne = true, Alpha = 0.5f }], Children = [Area(200, new Image { Color = color })] });

        // Red leaves (0.5, 0, 0) on black, and blue then halves it. Merged into one group, blue
        // would hide red first and the result would be (0, 0, 0.5).
        Expect(new(0.25f, 0, 0.5f), 0, 0);
    }

    [Fact]
    public void Nothing_is_drawn_behind_a_closed_curtain()
    {
        var curtain = new Curtain();
        canvas.Add(Area(300, new Image { Color = Red }));
        var fade = new UiGroup();
        canvas.Add(new("curtain") { Components = [fade, curtain], Children = [Area(100, new Image { Color = Blue })] });
        foreach (var isClosed in (bool[])[false, true, false])
        {
            curtain.IsClosed = isClosed;
            Expect(Blue, 0, 0);
            // At 70 the blue area has ended, so this place tells whether the red one behind the
            // curtain was drawn at all.
            Expect(isClosed ? Color.Black : Red, 70, 0);
        }

        (curtain.IsClosed, fade.Alpha) = (true, 0.5f);
        // A closed curtain that is half transparent hides nothing, so what lies behind must be
        // drawn again.
        Expect(Red, 70, 0);
    }

    [Fact]
    public void A_place_that_was_hidden_for_long_is_there_at_once()
    {
        var (texture, curtain) = (new Texture(1100, 2), new Curtain { KeepsPlace = true });
        canvas.Add(Area(300, new Image { Texture = texture }));
        canvas.Add(new("curtain") { Components = [curtain], Children = [Area(100, new Image { Color = Blue })] });
        host.Draw();
        curtain.IsClosed = true;
        // The image stays hidden for 27 seconds of game time. KeepsPlace has to keep its texture
        // from going stale meanwhile.
        for (var i = 0; i < 3; i++)
        {
            host.Frame(9);
            host.Draw();
        }

        Assert.False(texture.Spot.IsStale);
    }

    [Fact]
    public void What_cannot_be_seen_is_not_drawn()
    {
        canvas.Add(Area(300, new Image { Color = Red.WithAlpha(0) }));
        Expect(Color.Black, 0, 0);
        // Black alone could also come from blending something invisible; no draw call shows that
        // it was left out.
        Assert.Equal(0, Ambient.Get<Renderer>().DrawCalls);
    }

    [Fact]
    public void What_was_just_seen_can_be_shown_on_after_it_is_destroyed()
    {
        var area = Area(100, new Image { Color = Red }, 200);
        canvas.Add(area);
        host.Frame(0.01);
        // Nothing has been drawn yet, and TakeView answers with null.
        Assert.Null(Texture.TakeView());
        DrawChanges();
        area.Destroy();
        Texture? view = null;
        // The area is gone from the scene, but the view is taken from what DrawChanges drew
        // before.
        Offscreen.Play(Ambient.Get<Renderer>(), App.Current.Screen.Size, _ => view = Texture.TakeView());
        canvas.Add(new("View") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Texture = view, Fit = ImageFit.Stretch }] });

        // The area stood to the right of the middle, so a mirrored or shifted view would fail at
        // one of these two places.
        Expect(Red, 200, 0);
        Expect(Color.Black, -200, 0);
    }

    [Fact]
    public void Outlined_letters_fade_as_one_picture()
    {
        canvas.Add(new("paper") { Box = { Anchors = Anchors.Fill }, Components = [new Image()] });
        var text = new SceneObject("text") { Box = { Size = new(800, 200) }, Components = [new Label { Text = "MWMW", Size = 150, Outline = new(Color.Black, 0.2f) }] };
        canvas.Add(new("group") { Components = [new UiGroup { Alpha = 0.5f }], Children = [text] });
        host.Frame(0.01);
        var picture = host.Draw();
        // One row of 300 pixels through the middle of the text. If letters were blended one by
        // one, two outlines that overlap would leave 0.25 and push the minimum below 0.5.
        var shades = Enumerable.Range(120, 300).Select(x => picture[x, 480].R).ToList();

        // The outline, half of black on white, is never darker where letters meet, nor seen through them.
        Assert.Equal(0.5f, shades.Min(), 2);
        Assert.Contains(shades.Skip(60).Take(180), shade => shade > 0.99f);
    }

    [Fact]
    public void A_visual_that_fails_leaves_the_others_on_the_screen()
    {
        // The art has to be there before the host below is made, as its application looks for
        // files only once.
        AddArt("damaged", "<svg");
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var damaged = new Image { Sprite = Sprite.Svg("tests/damaged", 100, 100) };
        host.App.Scenes.Lasting.Root.Add(new SceneObject
        {
            Components = [new Canvas()],
            Children = [Area(200, new Image { Color = Red }), new() { Components = [new Broken()] }, Area(100, damaged)],
        });
        host.Frame(0.1);
        // The red area is added before the failing visuals and must show in both draws, even under
        // the damaged picture.
        for (var i = 0; i < 2; i++) Assert.Equal(Red, host.Draw()[270, 480]);
        Assert.Contains(host.Log, line => line.Exception is InvalidDataException);
        // The second draw must not log the damaged art again.
        Assert.Single(host.Log, line => line.ToString().Contains("damaged"));
    }

    sealed class Broken : Visual
    {
        protected internal override void Build(MeshBuilder mesh) => throw new InvalidDataException();
    }

    [Fact]
    public void A_mask_cuts_its_children()
    {
        canvas.Add(new("mask") { Box = { Size = new(100, 300) }, Components = [new Mask()], Children = [Area(200, new Image { Color = Red })] });

        // The mask reaches 50 units to the side and 150 up, the area 100 each way. So (40, 90)
        // lies in both, and (60, 0) only in the area.
        Expect(Red, 40, 90);
        Expect(Color.Black, 60, 0);
    }

    [Fact]
    public void A_small_picture_of_what_lies_behind_is_cut_at_the_same_places_and_shows_nothing_in_front()
    {
        var front = new Image();
        var curtain = new Curtain { IsClosed = true };
        // The mask spans 0 to 400 across and 0 to 600 up, well within the red area, so its edges
        // alone decide where red ends.
        canvas.Add(new("mask") { Box = { Size = new(400, 600), Position = new(200, 300) }, Components = [new Mask()], Children = [Area(1080, new Image { Color = Red })] });
        canvas.Add(Area(1080, front));
        canvas.Add(new("curtain") { Components = [curtain], Children = [Area(1080, new Image { Color = Blue })] });
        host.Frame(0.01);
        var texture = new Texture(270, 480);
        // The closed curtain in front would keep the red area from being drawn on the screen, but
        // the picture of what lies behind the front image must still show it.
        Offscreen.Play(Ambient.Get<Renderer>(), App.Current.Screen.Size, _ => Assert.True(texture.TakeBehind(front, 0)));
        curtain.Object.Destroy();
        front.Texture = texture;
        // The front image now fills the canvas with the small picture, so each place in it should
        // fall where it was taken.
        front.Object.Box.Size = new(1080, 1920);

        foreach (var (x, y) in new[] { (20, 20), (380, 580) }) Expect(Red, x, y);
        // These lie 20 units outside the mask, which is 10 pixels of the view and 5 of the
        // texture. White or blue here would mean that something in front was caught.
        foreach (var (x, y) in new[] { (-20, 20), (20, -20), (420, 580), (380, 620) }) Expect(Color.Black, x, y);
    }

    /// <summary>As a popup does when it opens. Its picture may be the first one to show something new.</summary>
    [Fact]
    public void A_host_that_has_drawn_can_do_so_in_each_frame()
    {
        // The host has to have drawn once, so that the picture taken during the next frame is not
        // its first drawing.
        host.Draw();
        canvas.Add(Area(2000, new Image { Sprite = Sprite.Svg("tests/frame", 200, 200) }));
        canvas.Add(Area(200, new Photo()));
        Expect(Blue, 200, 0);
        // The photo covers the middle with its 3 x 3 texture, which must already hold the blue
        // inside of the art behind it.
        Expect(Blue, 0, 0);
    }

    sealed class Photo : Image
    {
        /// <summary>
        /// Takes its picture while the frame is still running, before the host draws it. The art
        /// behind has not been painted until then.
        /// </summary>
        protected override void OnStarted()
        {
            Texture = new(3, 3);
            Assert.True(Texture.TakeBehind(this, 0));
        }
    }

    [Fact]
    public void A_large_and_a_small_texture_keep_their_colours_and_their_rows_go_up()
    {
        foreach (var (size, place) in new[] { (2, -200f), (1100, 200f) })
        {
            var texture = new Texture(size, size);
            // The first half of the rows is red and is expected at the bottom, at y -90. The sizes
            // 2 and 1100 must agree in this.
            texture.SetPixels([.. Enumerable.Range(0, size * size).Select(i => i / size < size / 2 ? Red : Blue)]);
            canvas.Add(Area(200, new Image { Texture = texture }, place));
        }

        foreach (var x in new[] { -200, 200 })
        {
            Expect(Red, x, -90);
            Expect(Blue, x, 90);
        }
    }

    /// <summary>They would all have to be painted again at once, which holds up the game.</summary>
    [Fact]
    public void Pictures_on_the_screen_do_not_make_room_for_a_new_one()
    {
        const int AsManyAsTheAtlasWants = 16;
        var textures = new List<Texture>();
        var places = new List<AtlasPlace>();
        for (var i = 0; i <= AsManyAsTheAtlasWants; i++)
        {
            textures.Add(new(900, 900));
            canvas.Add(Area(10, new Image { Texture = textures[i] }));
            // The newest goes to the front of the list and is drawn first, so it asks for room
            // before the others have been used in this frame.
            canvas.Children[^1].Index = 0;
            host.Frame(0.01);
            host.Draw();
            // The earlier textures must still be where they were first put; a changed place would
            // mean that one had been painted anew.
            Assert.Equal(places, textures.Take(i).Select(texture => texture.Spot.Place));
            places.Add(textures[i].Spot.Place);
        }
    }

    [Fact]
    public void Art_is_shown_from_edge_to_edge_and_a_slice_keeps_its_border()
    {
        var image = new Image { Sprite = Sprite.Svg("tests/frame", 200, 200) };
        canvas.Add(Area(200, image));

        // The red frame is 4 of 100 wide, so 8 of the 200 units, and 98 lies within it on each
        // side.
        foreach (var edge in new[] { -98, 98 })
        {
            Expect(Red, edge, 0);
            Expect(Red, 0, edge);
        }

        // Stretched, the frame would be 32 wide at the sides.
        image.Object.Box.Size = new(800, 200);
        Expect(Red, 380, 0);
        image.Sprite = Sprite.Svg("tests/frame", 200, 200, new(20));
        Expect(Red, 396, 0);
        // With a border of 20 kept, red stays 8 wide and begins at 392, so 386 is blue, where the
        // stretched frame was still red.
        Expect(Blue, 386, 0);

        // A larger view gets art of its own size.
        host.Resize(1080, 1920);
        host.Frame(0.01);
        // At this size a canvas unit is one pixel, so 396 is added without halving.
        Assert.Equal(Red, host.Draw()[540 + 396, 960]);
    }

    [Fact]
    public void The_edges_of_a_turned_picture_have_no_steps()
    {
        var turned = Area(200, new Image { Sprite = Sprite.Svg("tests/frame", 200, 200) });
        turned.Degrees = new(0, 0, 10);
        canvas.Add(turned);
        host.Frame(0.01);
        var picture = host.Draw();

        // How far the red reaches in each row, with half of it in a pixel that is half red.
        var ends = Enumerable.Range(450, 60).Select(y => Enumerable.Range(300, 40).Sum(x => MathF.Max(picture[x, y].R, picture[x, y].B))).ToList();
        // At 10 degrees the edge moves by about 0.18 pixels a row. Without smoothing it would
        // stand still for some rows and then jump by a whole pixel, which is over the 0.5 allowed.
        Assert.All(ends.Zip(ends.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, 0, 0.5f));
    }

    [Fact]
    public void Additive_particles_brighten_what_lies_behind_them()
    {
        canvas.Add(Area(400, new Image { Color = Blue }));
        var glow = new Particles { Settings = new() { Burst = 1, Size = (100, 100), Speed = (0, 0), Colors = [Red], Additive = true } };
        canvas.Add(new SceneObject("glow") { Box = { Size = new(1) }, Components = [glow] });
        glow.Play();

        // Ordinary blending would leave plain red here; adding keeps the blue as well.
        Expect(new(1, 0, 1), 0, 0);
    }

    [Fact]
    public void Particles_that_were_hidden_do_not_come_back()
    {
        var scraps = new Particles { Settings = new() { Burst = 1, Size = (100, 100), Speed = (0, 0), Colors = [Red] } };
        canvas.Add(new SceneObject("scraps") { Box = { Size = new(1) }, Components = [scraps] });
        scraps.Play();
        // The burst is drawn once before it is hidden, so that there is something that could come
        // back.
        Expect(Red, 0, 0);
        scraps.Object.Active = false;
        scraps.Object.Active = true;
        Expect(Color.Black, 0, 0);
    }

    [Fact]
    public void Lines_may_share_the_list_of_their_points()
    {
        List<Vector3> points = [new(-200, 0, 0), new(-100, 0, 0)];
        canvas.Add(new("first") { Components = [new Line { Points = points, Width = 20, Color = Red }] });
        (points[0], points[1]) = (new(100, 0, 0), new(200, 0, 0));
        canvas.Add(new("second") { Components = [new Line { Points = points, Width = 20, Color = Blue }] });
        // The list was changed after the first line got it and before a frame was run. A line that
        // only held on to the list would now lie at 150, and this place would be black.
        Expect(Red, -150, 0);
        Expect(Blue, 150, 0);
    }

    [Fact]
    public void Pictures_that_gave_way_in_the_atlas_are_painted_again()
    {
        // Four of these fill a page, and there are four at most.
        var sprites = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content/art/tiles")).Order().Take(20)
            .Select(file => Sprite.Svg("art/tiles/" + Path.GetFileNameWithoutExtension(file), 1440, 1440)).ToArray();
        var image = new Image();
        canvas.Add(Area(100, image));
        var first = Drawn(sprites[0]);
        // With the first, these make five large pictures, one more than a page holds.
        foreach (var sprite in sprites[1..5]) Drawn(sprite);
        Assert.Equal(first, Drawn(sprites[0])); // the atlas has grown by a page

        // Twenty pictures compete for sixteen places. If one were shown from a place that now
        // belongs to another, two results would be alike.
        Assert.Equal(20, sprites.Select(Drawn).Distinct().Count());
        Assert.Equal(first, Drawn(sprites[0]));

        string Drawn(Sprite sprite)
        {
            image.Sprite = sprite;
            var picture = host.Draw();
            // The image covers pixels 245 to 294 across and 455 to 504 up, so these 50 points are
            // its diagonal and serve as its fingerprint.
            return string.Join(' ', Enumerable.Range(0, 50).Select(i => picture[245 + i, 455 + i]));
        }
    }

    [Fact]
    public void A_picture_that_comes_back_does_not_make_room_for_a_new_one()
    {
        // Four of them fill a page, and there are four at most.
        var sprites = Enumerable.Range(0, 17).Select(i => Sprite.Svg("tests/frame", 1300 + i, 1300)).ToArray();
        var image = new Image();
        canvas.Add(Area(100, image));
        foreach (var sprite in sprites[..16])
        {
            image.Sprite = sprite;
            host.Draw();
        }

        var first = Ambient.Get<Renderer>().Pictures.Of(sprites[0]);
        var place = first.Place;
        canvas.Add(Area(100, new Image { Sprite = sprites[16] }));
        // The new picture is drawn first and needs room while the returning one, unused for the
        // longest time, has not been drawn yet. That one must not be the picture that gives way.
        canvas.Children[^1].Index = 0;
        image.Sprite = sprites[0];
        host.Draw();
        Assert.Equal(place, first.Place);
    }

    [Fact]
    public void A_screen_that_fades_in_does_not_wait_for_its_pictures()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        var file = Path.Combine(host.App.Files.CacheFolder, "slow.png");
        new Picture(1, 1, [255, 0, 0, 255]).Save(file);
        using var canRead = new ManualResetEventSlim();
        var isRead = false;
        var slow = Sprite.Packed("slow", Read, new(100, 100), default);
        var fade = new UiGroup { Alpha = 0.5f };
        host.Frame(0);
        // Drawn once while empty, because the first drawing of a host waits for its pictures even
        // at half alpha, as the test of the larger window below relies on.
        host.Draw();
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Canvas") { Components = [new Canvas(), fade], Children = [Area(100, new Image { Sprite = slow })] });
        host.Frame(0.01);
        host.Draw();
        // At half alpha the draw returned without the picture. At full alpha, below, the draw has
        // to wait for it.
        Assert.False(isRead);

        canRead.Set();
        fade.Alpha = 1;
        Assert.Equal(Red, host.Draw()[270, 480]);

        byte[] Read()
        {
            // The limit turns a mistake into a failure instead of a hang: if Draw waited for this,
            // the time would run out and isRead would be true too early.
            canRead.Wait(TimeSpan.FromSeconds(5));
            isRead = true;
            return File.ReadAllBytes(file);
        }
    }

    [Fact]
    public void What_fades_as_one_appears_when_all_its_pictures_are_painted()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        using var mayRead = new ManualResetEventSlim();
        var file = Path.Combine(host.App.Files.CacheFolder, "picture.png");
        new Picture(1, 1, [255, 0, 0, 255]).Save(file);
        host.Frame(0);
        host.Draw();
        var group = new UiGroup { FadesAsOne = true, Alpha = 0.5f };
        var late = new Image { Sprite = Sprite.Packed("picture", Read, new(100, 100), default) };
        var finished = new SceneObject("finished") { Components = [new UiGroup { FadesAsOne = true, Alpha = 0.5f }], Children = [Area(100, new Image(), -400)] };
        var inGroup = new SceneObject("group") { Components = [group], Children = [Area(300, new Image { Color = Blue }), Area(100, late), Area(50, new Image())] };
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Canvas") { Components = [new Canvas()], Children = [finished, inGroup] });
        host.Frame(0.01);
        // While one picture is missing, the whole group stays away: neither its white middle at
        // 270 nor its blue at 310 is shown. 400 lies outside of it.
        foreach (var x in (int[])[270, 310, 400]) Assert.Equal(Color.Black, host.Draw()[x, 480]);
        // The other group, 200 pixels to the left, has all it needs and is shown at half white
        // meanwhile.
        Assert.Equal(0.5f, host.Draw()[70, 480].R, 2);

        mayRead.Set();
        group.Alpha = 1;
        host.Frame(0.01);
        // These pixels lie 0, 40 and 120 units from the middle, where white ends at 25, red at 50
        // and blue at 150.
        Assert.Equal([Color.White, Red, Blue], new[] { 270, 290, 330 }.Select(x => host.Draw()[x, 480]));

        byte[] Read()
        {
            mayRead.Wait(TimeSpan.FromSeconds(5));
            return File.ReadAllBytes(file);
        }
    }

    [Fact]
    public void A_larger_window_gets_its_pictures_painted_side_by_side()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        using var both = new Barrier(2);
        var file = Path.Combine(host.App.Files.CacheFolder, "picture.png");
        new Picture(1, 1, [255, 0, 0, 255]).Save(file);
        host.Frame(0);
        host.Draw();
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Canvas") { Components = [new Canvas()], Children = [Area(100, Met(), -100), Area(100, Met(), 100)] });
        host.Frame(0.01);
        host.Draw();

        host.Resize(1080, 1920);
        host.Frame(0.01);
        host.Draw();
        // One phase ends when two reads meet, once for the first drawing and once for the larger
        // window.
        Assert.Equal(2, both.CurrentPhaseNumber);

        Image Met() => new() { Sprite = Sprite.Packed("picture", Read, new(100, 100), default) };

        byte[] Read()
        {
            // Lets a reader go on only when the other has arrived. Reads in turn would never meet:
            // each would run out of time, and the phase number would not rise.
            both.SignalAndWait(TimeSpan.FromSeconds(5));
            return File.ReadAllBytes(file);
        }
    }

    [Fact]
    public void What_has_half_faded_in_stays_while_it_is_painted_for_a_larger_window()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        var file = Path.Combine(host.App.Files.CacheFolder, "picture.png");
        new Picture(1, 1, [255, 0, 0, 255]).Save(file);
        host.Frame(0);
        var image = new Image { Sprite = Sprite.Packed("picture", Read, new(100, 100), default) };
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Canvas") { Components = [new Canvas(), new UiGroup { Alpha = 0.5f }], Children = [Area(100, image)] });
        host.Frame(0.01);
        Assert.Equal(0.5f, host.Draw()[270, 480].R, 2);

        host.Resize(1080, 1920);
        host.Frame(0.01);
        // The larger view wants the art in a new size, and 0.5 shows that the image did not vanish
        // meanwhile.
        Assert.Equal(0.5f, host.Draw()[540, 960].R, 2);

        byte[] Read()
        {
            // Makes reading slower than drawing, so that a picture is not ready by chance.
            Thread.Sleep(100);
            return File.ReadAllBytes(file);
        }
    }

    [Theory]
    [InlineData(100)]
    [InlineData(1500)]
    public void A_picture_asked_for_early_is_ready_however_late_it_is_drawn(int size)
    {
        var file = Path.Combine(host.App.Files.CacheFolder, "picture.png");
        new Picture(1, 1, [255, 0, 0, 255]).Save(file);
        var reads = 0;
        var wanted = Sprite.Packed("picture", Read, new(size, size), default);
        var image = new Image { Sprite = wanted };
        canvas.Add(Area(100, image));
        Expect(Red, 0, 0);

        // It was just shown, and then has to make room: the small one for others, the large one with time.
        image.Sprite = null;
        wanted.PaintAhead();
        for (var round = 0; round < 2; round++)
        {
            // Twenty textures of this size are more than the sixteen that the atlas has room for
            // in the test above, so they press on the wanted picture.
            var others = new SceneObject("others") { Children = [.. Enumerable.Range(0, 20).Select(_ => Area(10, new Image { Texture = new(900, 900) }))] };
            canvas.Add(others);
            host.Frame(20);
            host.Draw();
            others.Destroy();
            for (var i = 0; i < 2; i++) host.Draw();
        }

        // Painting ahead may have read the file again during the rounds, so the count is taken
        // only now. Showing the picture must then cost no further read.
        var readsBefore = reads;
        image.Sprite = wanted;
        Expect(Red, 0, 0);
        Assert.Equal(readsBefore, reads);

        byte[] Read()
        {
            reads++;
            return File.ReadAllBytes(file);
        }
    }

    [Theory]
    [InlineData(4096, true)]
    [InlineData(4097, false)]
    public void Pictures_of_an_unusual_size_are_refused(int width, bool isRead)
    {
        var file = Path.Combine(host.App.Files.CacheFolder, "wide.png");
        new Picture(width, 1, new byte[width * 4]).Save(file);

        // The picture is one row of four bytes a pixel. 4096 is the greatest width accepted, and
        // Decode answers both a wider one and bytes that are no picture with null.
        Assert.Equal(isRead, Texture.Decode(File.ReadAllBytes(file)) != null);
        Assert.Null(Texture.Decode("no picture"u8));
    }

    [Fact]
    public void A_filling_shows_a_part()
    {
        var texture = new Texture(4, 4);
        canvas.Add(Area(200, new Image { Texture = texture, Fill = 0.5f }, -200));
        canvas.Add(Area(200, new Image { Fill = 0.25f, FillKind = FillKind.Radial }, 200));
        Expect(Color.Black, -290, 0); // nothing has been painted on it yet
        texture.SetPixels([.. Enumerable.Range(0, 16).Select(i => i % 4 == 0 ? Blue : Red)]);

        // The box spans -300 to -100 and half of it is filled, up to -200. Blue is the first of
        // four columns, down to -250, so -210 is red and -190 empty.
        Expect(Blue, -290, 0);
        Expect(Red, -210, 0);
        Expect(Color.Black, -190, 0);
        // A quarter of the circle fills the upper right of the box around x 200; the upper left
        // stays empty.
        Expect(Color.White, 250, 50);
        Expect(Color.Black, 150, 50);
    }

    [Fact]
    public void A_frame_is_drawn_only_when_it_differs_from_the_last_one()
    {
        var (small, large) = (new Texture(2, 2), new Texture(1100, 2));
        canvas.Add(Area(200, new Image { Texture = small }));
        canvas.Add(Area(100, new Image { Texture = large }));
        Assert.True(IsDrawn());
        Assert.False(IsDrawn());

        // Each change must cause one drawing and then rest. The steps depend on their order:
        // destroying the first child moves the second to index 0, so it comes after those that use
        // index 1.
        foreach (var change in (Action[])[
            () => small.SetPixels(new Color[4]),
            () => large.SetPixels(new Color[2200]),
            () => canvas.Children[1].Position += Vector3.UnitX,
            () => canvas.Children[1].Get<Image>()!.Color = Red,
            () => canvas.Children[0].Destroy(),
            () => host.Resize(1080, 1920),
        ])
        {
            change();
            Assert.True(IsDrawn());
            Assert.False(IsDrawn());
        }

        bool IsDrawn()
        {
            host.Frame(0.01);
            // DrawChanges gives null when nothing on the screen differs.
            return DrawChanges() != null;
        }
    }

    [Fact]
    public void Where_only_changes_are_drawn_nothing_is_left_behind()
    {
        var scraps = new Particles { Settings = new() { Rate = 20, Lifetime = (0.2f, 0.4f), Size = (40, 90), Speed = (100, 900), Colors = [Red, Blue] } };
        var clock = new Label { Size = 60 };
        var turning = Area(300, new Image { Color = Blue });
        var hidden = Area(500, new Image { Color = Red });
        canvas.Add(new("mask") { Box = { Size = new(700, 300), Position = new(0, 400) }, Components = [new Mask()], Children = [hidden] });
        canvas.Add(turning);
        canvas.Add(new("text") { Box = { Size = new(600, 100), Position = new(0, -500) }, Components = [clock] });
        canvas.Add(new("scraps") { Box = { Size = new(1) }, Components = [scraps] });
        for (var i = 0; i < 60; i++)
        {
            if (i == 20) scraps.Play();
            if (i == 40) scraps.Stop();
            clock.Text = $"{i / 4}";
            turning.Degrees = new(0, 0, i * 7);
            turning.Position = new(10 * i - 300, 0, 0);
            // Moves from 600 below the mask's middle to 580 above it, so the area enters the mask,
            // fills it and leaves it again.
            hidden.Position = new(0, 20 * i - 600, 0);
            host.Frame(0.02);
            // Draw gives the full picture of the frame to compare with. The turning area moves
            // each time, so there is always a change to draw.
            Assert.Equal(Points(host.Draw()), Points(DrawChanges()!));
        }

        // Looks at every seventh pixel, about 74000 of them. As 7 does not divide 540, the columns
        // shift from row to row and no column is left out for good.
        static IEnumerable<Color> Points(Picture picture) => Enumerable.Range(0, 540 * 960 / 7).Select(i => picture[i * 7 % 540, i * 7 / 540]);
    }

    static Picture? DrawChanges() => Offscreen.DrawChanges(Ambient.Get<Renderer>(), App.Current.Screen.Size);

    [Fact]
    public void A_wide_picture_keeps_its_shape_within_a_box_or_covers_it()
    {
        var texture = new Texture(8, 2);
        texture.SetPixels([.. Enumerable.Range(0, 16).Select(i => i % 8 is 0 or 7 ? Blue : Red)]);
        canvas.Add(Area(200, new Image { Texture = texture, Fit = ImageFit.KeepRatio }, -200));
        canvas.Add(Area(200, new Image { Texture = texture, Fit = ImageFit.Cover }, 200));

        Expect(Blue, -294, 0);
        // Four times as wide as high, the picture takes 200 x 50 units of the box, so 40 above the
        // middle is empty.
        Expect(Color.Black, -200, 40);
        // To cover a height of 200 the picture grows to 800 wide, and only its middle 200 are
        // seen. The blue ends are cut off; merely stretched, this place would be blue.
        Expect(Red, 106, 90);
    }

    [Fact]
    public void Visuals_that_differ_in_values_for_each_vertex_keep_their_own()
    {
        // The colour is amount for red and the y of shift for blue. With the defaults 0 and 1 that
        // is blue, and an amount of 1 turns it into (1, 0, 1).
        var material = new Material(new("Swap", "vec4 shade() { return vec4(amount, 0.0, shift.y, 1.0) * art(mark, uv); }")
        {
            Defaults = new ShaderValues().Set("amount", 0).Set("shift", new Color(0, 1, 0)).Set("mark", default(Texture)),
            PerVertex = ["amount", "shift", "mark"],
        });
        canvas.Add(Area(100, new Image { Material = material }, -200));
        canvas.Add(Area(100, new Image { Material = material, Values = new() }, 200));
        // Both images share a material. Only the second has values of its own, which must not
        // reach the first.
        canvas.Children[^1].Get<Image>()!.Values!.Set("amount", 1f);

        Expect(Blue, -200, 0);
        Expect(new(1, 0, 1), 200, 0);
    }

    [Fact]
    public void A_value_is_the_visuals_own_or_its_materials_or_everyones_or_the_declared_one()
    {
        var shader = new Shader("Red", "vec4 shade() { return vec4(red, 0.0, 0.0, 1.0); }");
        shader.Defaults.Set("red", 0.2f);
        var image = new Image { Material = new(shader) };
        canvas.Add(Area(100, image));

        // Each step sets a stronger source and leaves the weaker ones in place: the shader's
        // default, the global value, the material's and at last the image's own.
        Expect(new(0.2f, 0, 0), 0, 0);
        Shader.Global.Set("red", 0.4f);
        Expect(new(0.4f, 0, 0), 0, 0);
        image.Material.Values.Set("red", 0.6f);
        Expect(new(0.6f, 0, 0), 0, 0);
        image.Values = new();
        image.Values.Set("red", 0.8f);
        Expect(new(0.8f, 0, 0), 0, 0);
    }

    [Fact]
    public void A_broken_shader_is_logged_and_its_visuals_are_drawn_plainly()
    {
        canvas.Add(Area(100, new Image { Color = Red, Material = new(new("Broken", "nonsense")) }));

        // The image keeps its own colour although its shader does not compile, and the log names
        // the shader.
        Expect(Red, 0, 0);
        Assert.Contains(host.Log, line => line.Kind == LogKind.Error && line.Text.Contains("Broken"));
    }

    static void AddArt(string name, string svg)
    {
        // Content is looked up below this folder, so the file is asked for as "tests/" and its
        // name, without the ending. A file of the same name is overwritten.
        var folder = Path.Combine(AppContext.BaseDirectory, "content/tests");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, name + ".svg"), svg);
    }

    /// <summary>
    /// A square with its middle at x and at half the height of its parent, so it reaches size / 2
    /// to each side.
    /// </summary>
    static SceneObject Area(float size, Image image, float x = 0) => new("area") { Box = { Size = new(size, size), Position = new(x, 0) }, Components = [image] };

    /// <summary>The place is in canvas units from the middle.</summary>
    void Expect(Color color, int x, int y)
    {
        host.Frame(0.01);
        // Two canvas units make a pixel, so x 98 reads column 319. This holds only for the view of
        // 540 x 960, and tests that resize it read the picture themselves.
        var drawn = host.Draw()[270 + x / 2, 480 + y / 2];
        // The differences of the three channels are added up, which leaves room for the rounding
        // of a half-faded colour. Alpha is not compared.
        Assert.True(MathF.Abs(drawn.R - color.R) + MathF.Abs(drawn.G - color.G) + MathF.Abs(drawn.B - color.B) < 0.02f, $"{drawn} at {x}, {y}, not {color}");
    }
}
