/*
 * Checks the debug menu: tabs that choose a list of models, and cells that show one model each
 * through a matching view. The constructor builds the scene, the list and the menu from the
 * templates Tab and Cell. Tests bind models through the menu or hand them straight to the list,
 * then act on a control or a model and look at the other side. Changes by the user must reach the
 * model and its handler, while changes made in code must reach the view without calling the
 * handler.
 */
using Engine;
using Halvark.UI.DebugElements;
using Elements = Halvark.UI.DebugElements;

namespace Halvark.Tests;

public sealed class DebugElementsTests : IDisposable
{
    /// <summary>
    /// The view's references are filled in while its components are listed, so a view and its
    /// object share the same button and label.
    /// </summary>
    static readonly Template<ButtonElementView> Tab = new(view => new("Tab")
    {
        Box = { Size = new(100) },
        Components = [view, view.Button = new Engine.Button(), view.Label = new Engine.Label()],
    });

    /// <summary>
    /// A cell carries one view of each kind, and the list switches on the one that fits the model.
    /// The label view alone has a preferred size, 10 by 20, so that a test can tell whether the
    /// cell takes it over.
    /// </summary>
    static readonly Template<ElementView> Cell = new(cell => new("Cell")
    {
        Components = [cell, cell.LayoutElement = new LayoutSize()],
        Children =
        [
            View(cell.LabelView = new() { Button = new(), Label = new(), LayoutElement = new() { Preferred = new(10, 20) } }, cell.LabelView.Button),
            View(cell.ButtonView = new() { Button = new(), Label = new() }, cell.ButtonView.Button),
            View(cell.ToggleView = new() { Toggle = new(), Label = new() }, cell.ToggleView.Toggle),
            View(cell.InputFieldView = new() { InputField = new(), Label = new() }, cell.InputFieldView.InputField),
            View(cell.SliderView = new() { Slider = new(), Label = new(), TextValue = new() }, cell.SliderView.Slider),
            View(cell.DropdownView = new() { Dropdown = new(), Label = new() }, cell.DropdownView.Dropdown),
        ],
    });

    /// <summary>
    /// xUnit creates a new instance of the class for each test, so the host, the list and the menu
    /// are not shared between tests.
    /// </summary>
    readonly TestHost host = new();
    readonly SceneObject tabs = new("Tabs");
    readonly DebugListViewWithTabs.DebugListView list;
    readonly DebugListViewWithTabs menu;

    /// <summary>
    /// The scene objects are in place before the list and the menu are built on them, and the menu
    /// needs the finished list.
    /// </summary>
    public DebugElementsTests()
    {
        host.Frame(0);
        var content = new SceneObject("Content");
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Menu") { Components = [new Canvas()], Children = [tabs, content] });
        list = new(content, Cell);
        menu = new(tabs, Tab, list);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Each_tab_lists_its_models_and_cannot_be_pressed_while_it_is_open()
    {
        var models = new Dictionary<string, IReadOnlyList<IElementModel>> { ["Game"] = [new Elements.Label { TextToCopy = "id" }, new Elements.Button()], ["Ads"] = [new Elements.Toggle()] };
        menu.BindModelsToTab(models);
        // Binding again has to replace the tabs: there must be two, not four. The first one is
        // open without a click.
        menu.BindModelsToTab(models);
        Assert.Equal(("Game", 2, 2), (menu.CurrentTab, list.Cells.Count, tabs.Children.Count));
        Assert.Equal(new(10, 20), list.Cells[0].LayoutElement.Preferred);
        // The first model is a label, so its cell shows the label view and hides the button view.
        // The cast gives the array a common element type.
        Assert.Equal([true, false], new[] { list.Cells[0].LabelView, (Component)list.Cells[0].ButtonView }.Select(view => view.Object.Active));

        // The buttons are fetched before the click and checked after it, so changing tabs must
        // keep them instead of building new ones.
        var buttons = tabs.Children.Select(tab => tab.Get<Engine.Button>()!).ToArray();
        buttons[1].Clicked!();
        Assert.Equal(("Ads", 1), (menu.CurrentTab, list.Cells.Count));
        Assert.Equal([true, false], buttons.Select(button => button.Interactable));
    }

    [Fact]
    public void Models_and_views_tell_each_other_what_changes()
    {
        var heard = new List<string>();
        var toggle = new Elements.Toggle { LabelText = "Ads", OnValueChangedHandler = on => heard.Add($"{on}") };
        var input = new Elements.InputField { OnEndEditHandler = heard.Add };
        var slider = new Elements.Slider { Max = 10, WholeNumbers = true, Format = "{0} s", OnValueChangedHandler = value => heard.Add($"{value}") };
        var dropdown = new Elements.Dropdown { Options = ["a", "b"], OnValueChanged = (index, text) => heard.Add($"{index}{text}") };
        var label = new Elements.Label { LabelTextFormat = "Id: {0}", TextToCopy = "7", OnCopied = () => heard.Add("copied") };
        // Cells follow the order of the models, so the index of a cell below is the index of its
        // model here.
        list.SetItems([toggle, input, slider, dropdown, label]);
        var (first, second, third, fourth, fifth) = (list.Cells[0].ToggleView, list.Cells[1].InputFieldView, list.Cells[2].SliderView, list.Cells[3].DropdownView, list.Cells[4].LabelView);

        // From here the controls are worked as a player would, and each action must be heard
        // exactly once.
        first.Toggle.IsOn = true;
        second.InputField.Ended!("typed");
        third.Slider.Value = 4;
        fourth.Dropdown.Value = 1;
        fifth.Button.Clicked!();
        // The dropdown reports index and text together, hence "1b" for the second option.
        Assert.Equal(["True", "typed", "4", "1b", "copied"], heard);
        // The models have taken over the new values, the slider's text follows its format as "4
        // s", and the copy button has put the bare "7" on the clipboard, not the formatted "Id:
        // 7".
        Assert.Equal((true, "typed", "4 s", 1, "7", "Id: 7"), (toggle.IsOn, input.Text, third.TextValue.Text, dropdown.CurrentIndex, host.App.Clipboard, fifth.Label.Text));

        heard.Clear();
        // Now the models change and the controls have to follow. The list of what was heard stays
        // empty, otherwise a value set in code would come back as if the player had chosen it.
        toggle.SetIsOnWithoutNotify(false);
        dropdown.CurrentIndex = 0;
        toggle.LabelText = "More ads";
        Assert.Equal((false, 0, "More ads"), (first.Toggle.IsOn, fourth.Dropdown.Value, first.Label.Text));
        Assert.Empty(heard);
    }

    [Fact]
    public void A_view_leaves_the_model_that_it_showed_before()
    {
        var (before, after) = (new Elements.Button { LabelText = "before" }, new Elements.Button { LabelText = "after" });
        list.SetItems([before]);
        // The cell now shows another model, so it must have let go of the first. A leftover
        // subscription would bring "changed" and the switched-off state into it.
        list.RefreshItems([after]);
        (before.LabelText, before.Interactable) = ("changed", false);
        Assert.Equal(("after", true), (list.Cells[0].ButtonView.Label.Text, list.Cells[0].ButtonView.Button.Interactable));
    }

    /// <summary>
    /// The callers assign the view in the first argument and read its control in the second, which
    /// works because C# evaluates arguments from left to right.
    /// </summary>
    static SceneObject View(Component view, Control control) => new("View") { Box = { Size = new(100) }, Components = [view, control] };
}
