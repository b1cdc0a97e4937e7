/*
 * Makes a button for each key of a dictionary and shows the models of the chosen key in one shared
 * list. Button clicks and the CurrentTab setter both go through ChangeTab, which refills that
 * list.
 */
using Engine;

namespace Halvark.UI.DebugElements;

/// <summary>Lists models in tabs, with a button for each tab.</summary>
public sealed class DebugListViewWithTabs(SceneObject tabContent, ITemplate<ButtonElementView> tabButtonPrefab, DebugListViewWithTabs.DebugListView listView)
{
    readonly List<Button> tabModels = [];
    IReadOnlyDictionary<string, IReadOnlyList<IElementModel>> tabToModelsList = new Dictionary<string, IReadOnlyList<IElementModel>>();
    string currentTab = "";

    public string CurrentTab
    {
        get => currentTab;
        set => ChangeTab(value);
    }

    /// <summary>Shows the first tab.</summary>
    public void BindModelsToTab(IReadOnlyDictionary<string, IReadOnlyList<IElementModel>> tabToModelsList)
    {
        Clear();
        // Only after Clear, which puts an empty dictionary in this field.
        this.tabToModelsList = tabToModelsList;
        foreach (var name in tabToModelsList.Keys)
        {
            var (view, model) = (tabButtonPrefab.Create(), new Button { LabelText = name, OnClick = () => ChangeTab(name) });
            tabContent.Add(view.Object);
            view.SetModel(model);
            tabModels.Add(model);
        }

        // The first in the dictionary's own key order. An empty dictionary leaves the list empty
        // and currentTab unchanged.
        if (tabModels.Count > 0) ChangeTab(tabModels[0].LabelText);
    }

    public void ChangeTab(string tabName)
    {
        currentTab = tabName;
        // The name must be a key of the bound dictionary, or the lookup throws.
        listView.SetItems(tabToModelsList[tabName]);
        // From its top, however far the one before was scrolled.
        if (listView.Content.HasBox) listView.Content.Box.Position = default;
        // With tabs A, B and C, choosing B disables the button of B and enables A and C.
        foreach (var tab in tabModels) tab.Interactable = tab.LabelText != tabName;
    }

    public void Clear()
    {
        listView.Clear();
        tabToModelsList = new Dictionary<string, IReadOnlyList<IElementModel>>();
        tabContent.DestroyChildren();
        tabModels.Clear();
    }

    public void RefreshCurrentTabItems() => listView.RefreshItems();

    /// <summary>
    /// Fills the cells of the open tab, so there may be no more items than cells. The bound
    /// dictionary stays as it is: choosing the tab again shows its own list.
    /// </summary>
    public void RefreshCurrentTabItems(IReadOnlyList<IElementModel> items) => listView.RefreshItems(items);

    public sealed class DebugListView(SceneObject content, ITemplate<ElementView> cellPrefab) : SimpleListView<ElementView, IElementModel>(content, cellPrefab);
}
