/*
 * Builds the scene objects for tab buttons and for the lines inside a tab. Cell runs one builder
 * for each kind of line, and each builder both returns a scene object and writes the controls it
 * made into the view it was given. The views can therefore be used only after their template has
 * run. Wide, Named, Name and Value are the shared pieces that give the kinds the same height,
 * background and columns.
 */
using System.Numerics;
using Engine;
using Halvark.UI;
using Halvark.UI.DebugElements;
using Button = Engine.Button;
using Label = Engine.Label;

namespace Tiles;

/// <summary>How the tabs of the <see cref="DebugInfoScreen"/> and their lines look.</summary>
static class DebugLines
{
    const float LineHeight = 116;
    const float TextSize = 36;

    /// <summary>What the right side of a line keeps for its value.</summary>
    const float ValueWidth = 300;

    /// <summary>
    /// One choice in an opened dropdown; Dropdown hands this template over as its Row. A preferred
    /// width of 0 with a flexible width of 1 lets the row take whatever width the list has.
    /// </summary>
    static readonly Template<Button> Option = new(button =>
    {
        var option = new SceneObject("Option") { Components = [button, new Image { Sprite = Art.Inset }, new LayoutSize { Preferred = new Vector2(0, 96), Flexible = new(1, 0) }] };
        option.Add(Texts.Fill(Texts.Heading(TextSize)));
        return option;
    });

    /// <summary>The tab that is open cannot be pressed, which is to look chosen and not switched off.</summary>
    public static readonly Template<ButtonElementView> Tab = new(view =>
    {
        var tab = Pressable(view, new(172, 104), 30);
        // A look must already be on the button that Pressable returns, or this line fails on null.
        // Only the ground for the switched-off state is replaced, so other paper buttons keep
        // theirs.
        tab.Get<ButtonLook>()!.GroundOff = Art.Button("pick");
        return tab;
    });

    /// <summary>Holds one view for each kind of line, of which one is shown.</summary>
    public static readonly Template<ElementView> Cell = new(cell => new("Line")
    {
        Components = [cell, cell.LayoutElement = new(), new Column { SizesChildren = true }],
        Children =
        [
            Text(cell.LabelView = new()),
            Wide(Pressable(cell.ButtonView = new(), new(0, LineHeight), TextSize)),
            Toggle(cell.ToggleView = new()),
            InputField(cell.InputFieldView = new()),
            Slider(cell.SliderView = new()),
            Dropdown(cell.DropdownView = new()),
        ],
    });

    /// <summary>
    /// The label is created inside the call and stored in the view at the same time. Its box is
    /// smaller than the button by 24 and 20, so a tab of 172 by 104 leaves 148 by 84 for the text.
    /// </summary>
    static SceneObject Pressable(ButtonElementView view, Vector2 size, float textSize)
    {
        var button = Pieces.Button("Button", ButtonStyle.Paper, size, null, Texts.Place(view.Label = Texts.On(ButtonStyle.Paper, textSize), null, Anchors.Fill, new(-24, -20), new(0, 4)));
        view.Button = button.Get<HalvarkButton>()!;
        button.Add(view);
        return button;
    }

    static SceneObject Wide(SceneObject line, float height = LineHeight)
    {
        line.Add(new LayoutSize { Preferred = new Vector2(0, height), Flexible = new(1, 0) });
        return line;
    }

    /// <summary>
    /// Label, button and view sit on one object. Wide is not used here, so a text asks for no fixed
    /// height, while the other kinds ask for LineHeight.
    /// </summary>
    static SceneObject Text(LabelElementView view)
    {
        (view.Button, view.Label) = (new(), Texts.Sentence(TextSize));
        (view.Label.Align, view.Label.Margins) = (Anchors.Left, new(24, 6, 24, 6));
        return new("Text") { Components = [view, view.Button, view.Label, new LayoutSize { Flexible = new(1, 0) }] };
    }

    static SceneObject Toggle(ToggleElementView view)
    {
        // The view and the drawn switch must hold this same toggle, so it is made once and passed
        // to both.
        var toggle = new HalvarkToggle();
        view.Toggle = toggle;
        return Wide(Named("Toggle", view, view.Label = Name(), Pieces.Switch(toggle, new(-20, 0))));
    }

    /// <summary>A tap anywhere on the line begins to type.</summary>
    static SceneObject InputField(InputFieldElementView view)
    {
        // The field needs its label first, because Value below places that same label in the box
        // on the right.
        view.InputField = new() { Label = Texts.Heading(44) };
        var line = Named("Input Field", view, view.Label = Name(), Value(view.InputField.Label));
        line.Add(view.InputField);
        return Wide(line);
    }

    static SceneObject Slider(SliderElementView view)
    {
        // The fill is both a child of the track and the slider's Fill, so it must be one object.
        // Measured from the middle of the line, the track spans -46 to 2 and the number above it 8
        // to 52, which leaves a gap of 6 and stays inside the 116 of the line.
        var fill = new SceneObject("Fill") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Art.BarFill }] };
        view.Slider = new() { Fill = fill };
        var track = new SceneObject("Track")
        {
            Box = { Anchors = Anchors.Right, Size = new(ValueWidth, 48), Position = new(-24, -22) },
            Components = [new Image { Sprite = Art.BarTrack }, view.Slider],
            Children = [fill],
        };
        return Wide(Named("Slider", view, view.Label = Name(), track, Texts.Place(view.TextValue = Texts.Heading(32), null, Anchors.Right, new(ValueWidth, 44), new(-24, 30))));
    }

    /// <summary>The options open below the line.</summary>
    static SceneObject Dropdown(DropdownElementView view)
    {
        // The list starts hidden and is a sibling of the line, not its child. The line thus keeps
        // its fixed height while the outer column grows by the open list.
        var list = new SceneObject("Options") { Active = false, Components = [new Column { SizesChildren = true, Gap = new(0, 8) }] };
        view.Dropdown = new() { Label = Texts.Heading(TextSize), List = list, Row = Option };
        var line = Named("Choice", view.Dropdown, view.Label = Name(), Value(view.Dropdown.Label));
        return new("Dropdown") { Components = [view, new Column { SizesChildren = true, Gap = new(0, 8) }], Children = [Wide(line), list] };
    }

    /// <summary>
    /// The name fills the line but is 372 narrower and shifted 162 to the left. That puts its left
    /// edge 24 inside the line and its right edge 348 from the right, clear of a value box that
    /// takes 316 there. Change these numbers together with ValueWidth.
    /// </summary>
    static SceneObject Named(string kind, Component component, Label name, params SceneObject[] value) => new(kind)
    {
        Components = [component, new Image { Sprite = Art.Inset }],
        Children = [Texts.Place(name, null, Anchors.Fill, new(-ValueWidth - 72, -16), new(-ValueWidth / 2 - 12, 0)), .. value],
    };

    static Label Name()
    {
        var name = Texts.Sentence(TextSize);
        (name.Align, name.Color) = (Anchors.Left, Inks.Ink);
        return name;
    }

    static SceneObject Value(Label label) => new("Value")
    {
        Box = { Anchors = Anchors.Right, Size = new(ValueWidth, 88), Position = new(-16, 0) },
        Components = [new Image { Sprite = Art.Card }],
        Children = [Texts.Fill(label)],
    };
}
