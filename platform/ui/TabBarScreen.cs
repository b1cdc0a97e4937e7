/*
 * Creates the screen of each tab under Content and shows one at a time by switching its object on
 * and the others off. Subclasses push their tabs in SetupTabs, which runs while this screen loads.
 */
using Engine;

namespace Halvark.UI;

/// <summary>Hosts screens as tabs. They are not on the stack: no animations, no suspending.</summary>
public abstract class TabBarScreen<TIntent> : UIScreen<TIntent> where TIntent : class
{
    readonly List<UIScreenWithoutIntent> tabs = [];

    public SceneObject Content { get; set; } = null!;

    public IUIScreenPrefabProvider ScreenPrefabProvider
    {
        get => field ?? UIScreenFactory.Instance;
        set;
    }

    public IUIScreenFactory ScreenFactory
    {
        get => field ?? UIScreenFactory.Instance;
        set;
    }

    public TScreen PushTab<TScreen, TTabIntent>(TTabIntent? intent = null)
        where TScreen : UIScreen<TTabIntent> where TTabIntent : class
    {
        var template = ScreenPrefabProvider.GetPrefabFor<TScreen>() ?? throw new InvalidOperationException($"There is no template for {typeof(TScreen).Name}.");
        // The sample is asked before any screen exists. An override that cannot make a TScreen
        // becomes null in the cast, and the registered template is used.
        var tab = ScreenFactory.Create(template.Sample.ScreenPrefabOverride(intent) as ITemplate<TScreen> ?? template, Content);
        // Navigation and Parent come before SetIntent, which runs the tab's OnScreenLoading before
        // it returns.
        tab.Navigation = Navigation;
        tab.Parent = this;
        tabs.Add(tab);
        // The count includes the new tab, so only the first starts visible.
        tab.Object.Active = tabs.Count == 1;
        tab.SetIntent(intent);
        return tab;
    }

    public TScreen PushTab<TScreen>() where TScreen : UIScreen<EmptyIntent> => PushTab<TScreen, EmptyIntent>();

    public void SelectTab(int index)
    {
        // An index outside the list hides all tabs.
        for (var i = 0; i < tabs.Count; i++) tabs[i].Object.Active = i == index;
    }

    protected virtual void SetupTabs() { }

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        SetupTabs();
    }
}
