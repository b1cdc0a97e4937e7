/*
 * Tests that a list view builds cells from a template for new items but reuses them on a refresh.
 * Each cell appends what it hears to one string, so the string is the history of its updates.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class SimpleListViewTests
{
    sealed class Cell : ListViewCell<string>
    {
        public string Shown { get; private set; } = "";

        protected override void ModelUpdated() => Shown += $" {Index}{Model}{(InitialModelUpdate ? " new" : "")}";
    }

    static readonly Template<Cell> Template = new(cell => new("Cell") { Components = [cell] });

    [Fact]
    public void Cells_are_made_by_new_items_and_kept_by_a_refresh()
    {
        using var host = new TestHost();
        host.Frame(0);
        var content = new SceneObject("Content") { Children = [new("Placeholder")] };
        var list = new SimpleListView<Cell, string>(content, Template);

        list.SetItems(["a", "b"]);
        list.RefreshItems(["c"]);
        // The refresh reaches cell 0 without the "new" mark, and cell 1, which has no new item,
        // stays untouched.
        Assert.Equal([" 0a new 0c", " 1b new"], list.Cells.Select(cell => cell.Shown));
        // The placeholder is gone: the content holds the cells' objects and nothing else.
        Assert.Equal(list.Cells.Select(cell => cell.Object), content.Children);

        list.SetItems([]);
        Assert.Empty(content.Children);
    }
}
