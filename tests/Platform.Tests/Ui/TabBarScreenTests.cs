/*
 * Tests that a tab bar shows one of its tabs at a time. SetupTabs pushes three tabs, whose objects
 * land under Content, where Shown reads their active flags in order.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class TabBarScreenTests
{
    sealed class Tab : UIScreen<string>
    {
        public static readonly Template<Tab> Template = new(tab => new("Tab") { Components = [tab] });
    }

    sealed class Tabs : TabBarScreen<EmptyIntent>
    {
        public static readonly Template<Tabs> Template = new(tabs => new("Tabs") { Components = [tabs], Children = [tabs.Content = new("Content")] });

        public IEnumerable<bool> Shown => Content.Children.Select(tab => tab.Active);

        protected override void SetupTabs()
        {
            foreach (var name in new[] { "a", "b", "c" }) PushTab<Tab, string>(name);
        }
    }

    [Fact]
    public void One_tab_is_shown_at_a_time()
    {
        using var host = new TestHost();
        // PushTab names just a type, so the tab's template must be registered here as well.
        var stack = host.ShowStack(Tab.Template, Tabs.Template);
        var tabs = stack.Push<Tabs>();
        Assert.Equal([true, false, false], tabs.Shown);
        tabs.SelectTab(2);
        Assert.Equal([false, false, true], tabs.Shown);
        // The tabs live inside the bar's screen and add no entries to the outer stack.
        Assert.Single(stack.Stack);
    }
}
