/*
 * Builds the scene trees of buttons, pictures, badges and switches. All the button methods end in
 * Pressable, which puts the behaviour on a root object and the visible parts in a child named
 * Body. Callers place the finished piece afterwards, often with Placing.At. The click sound is the
 * only thing the pieces share here.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>The pieces that come back on every screen.</summary>
static class Pieces
{
    static readonly SoundEffect ButtonSound = new(Sound.File("sounds/button"), GameMixer.Effects);

    /// <summary>A button with anything on it.</summary>
    public static SceneObject Button(string name, ButtonStyle style, Vector2 size, Action? clicked, params SceneObject[] content) =>
        Pressable(name, style.Ground, ButtonStyle.Off.Ground, size, clicked, content);

    /// <summary>The way into a level.</summary>
    public static SceneObject PlayButton(Vector2 size, string term, Action? clicked)
    {
        var label = Texts.On(ButtonStyle.Green, 76);
        // Starts inactive, so a new play button looks normal until
        // ButtonVisuals.SetHardLevelVisuals turns the vines on.
        var vines = new SceneObject("Vines")
        {
            Active = false,
            Box = { Anchors = Anchors.Fill },
            Children = [Vine(Anchors.MiddleAt(0, 1), 92, -38, degrees: 0), Vine(Anchors.MiddleAt(1, 0), -92, 46, degrees: 180)],
        };
        // The vines come before the label among the children, so that the words lie over them.
        var button = Button("Play", ButtonStyle.Green, size, clicked, vines, Texts.Place(label, term, Anchors.Fill, new(-80, -30), new(0, 4)));
        // Must sit on the root that Button returns, since ButtonVisuals looks for the ButtonLook
        // on its own object.
        button.Add(new ButtonVisuals { HardLevelVisuals = vines, Label = label });
        return button;

        static SceneObject Vine(Anchors corner, float x, float y, float degrees)
        {
            // At overwrites the position, so none is given to Picture. The second vine is the same
            // picture turned by half a circle for the opposite corner.
            var vine = Picture(Art.Vine, 130).At(corner, x, y);
            vine.Degrees = new(0, 0, degrees);
            return vine;
        }
    }

    /// <summary>
    /// The term serves as object name and as text key. With Anchors.Fill the size is added to that
    /// of the parent: on a button of 480 by 160 the text gets 396 by 140. Marks come after the text
    /// and so lie over it.
    /// </summary>
    public static SceneObject TextButton(ButtonStyle style, Vector2 size, float textSize, string term, Action clicked, params SceneObject[] marks) =>
        Button(term, style, size, clicked, [Texts.Place(Texts.On(style, textSize), term, Anchors.Fill, new(-84, -20), new(0, 4)), .. marks]);

    public static SceneObject RoundButton(string name, ButtonStyle style, float size, Sprite glyph, Action? clicked = null)
    {
        // The glyph takes half the height and sits slightly above the middle: at size 112 it is 56
        // high and raised by 3.36.
        var picture = Picture(glyph, size * 0.5f, style.Glyph, new(0, size * 0.03f));
        // Handing over the glyph's image lets ButtonLook dim it while the button is off. Button
        // passes none, so its content keeps its colours.
        return Pressable(name, style.Round, ButtonStyle.Off.Round, new(size), clicked, [picture], picture.Get<Image>());
    }

    public static SceneObject Picture(Sprite sprite, float height, Color? color = null, Vector2 position = default) => new(sprite.Name)
    {
        Box = { Size = Art.Fit(sprite, height), Position = position },
        Components = [new Image { Sprite = sprite, Color = color ?? Color.White }],
    };

    /// <summary>Signs and texts side by side, centred together on a button.</summary>
    public static SceneObject Line(float gap, params SceneObject[] parts) => new("Line")
    {
        Box = { Anchors = Anchors.Fill, Size = new(-72, -20), Position = new(0, 4) },
        Components = [new Row { SizesChildren = true, Gap = new(gap, 0) }],
        Children = parts,
    };

    /// <summary>Keeps its size in a line.</summary>
    public static SceneObject Sign(Sprite sprite, float height, Color? color = null)
    {
        var sign = Picture(sprite, height, color);
        // Minimum and preferred size are equal because the row made by Line sizes its children and
        // could otherwise squeeze the sign.
        sign.Add(new LayoutSize { Min = Art.Fit(sprite, height), Preferred = Art.Fit(sprite, height) });
        return sign;
    }

    /// <summary>A count at a corner.</summary>
    public static SceneObject Badge(Label label, Vector2 position, float height = 70) => new("Badge")
    {
        Box = { Anchors = Anchors.At(0.5f, 0.5f), Size = new(height), Position = position },
        Components = [new Image { Sprite = Art.Badge, Fit = ImageFit.Stretch }],
        Children = [Texts.Fill(label)],
    };

    public static SceneObject Switch(HalvarkToggle toggle, Vector2 position)
    {
        // Made first because each image is needed twice: as a component of its child object and as
        // a reference in SwitchLook. They get their sprites only when an On or Off clip runs.
        var (picture, knob) = (new Image(), new Image());
        return new("Switch")
        {
            Box = { Anchors = Anchors.Right, Size = new(174, 98), Position = position },
            Components = [toggle, SwitchLook.CreateAnimation(), new SwitchLook { Picture = picture, Knob = knob }, Clicks()],
            Children =
            [
                new("Picture") { Box = { Anchors = Anchors.Fill }, Components = [picture] },
                new("Knob") { Box = { Size = Art.Fit(Art.KnobOff, 98) }, Components = [knob] },
            ],
        };
    }

    /// <summary>
    /// Plays on the way down, not on release. Each call makes a new player for one object, while
    /// the sound effect itself is shared.
    /// </summary>
    public static SoundEffectPlayer Clicks() => new(ButtonSound) { PlayOn = BaseSoundEffectPlayer.Occurrence.Down };

    static SceneObject Pressable(string name, Sprite ground, Sprite groundOff, Vector2 size, Action? clicked, SceneObject[] content, Image? glyph = null)
    {
        // The same image is drawn by the body and tinted and swapped by ButtonLook.
        var image = new Image { Sprite = ground };
        // Content goes into the body and not the root, so that it shrinks and sinks together with
        // the ground.
        var body = new SceneObject("Body") { Box = { Anchors = Anchors.Fill }, Components = [image], Children = content };
        return new(name)
        {
            Box = { Size = size },
            Components =
            [
                new HalvarkButton { Clicked = clicked }, ButtonLook.CreateAnimation(), new ButtonLook { Body = body, Ground = image, GroundOff = groundOff, Glyph = glyph }, Clicks(),
            ],
            Children = [body],
        };
    }
}
