/*
 * Builds a navigation stack for tests: the screen templates go to a factory on the same object as
 * the stack, and a filling child becomes the content that the stack needs.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

static class ScreenStack
{
    /// <summary>A stack that fills the window and knows these screens.</summary>
    public static NavigationScreen ShowStack(this TestHost host, params ITemplate<UIScreenWithoutIntent>[] screens) =>
        host.Show(new Template<NavigationScreen>(stack => new("Navigation")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [stack, new UIScreenFactory { ScreenPrefabs = screens }],
            Children = [stack.Content = new("Content") { Box = { Anchors = Anchors.Fill } }],
        }));
}
