/*
 * Destroys and rebuilds the cells on SetItems, while the RefreshItems methods only hand models to
 * the cells that are already there.
 */
using Engine;

namespace Halvark.UI;

/// <summary>One cell for each model, in model order.</summary>
public class SimpleListView<TCell, TModel>(SceneObject content, ITemplate<TCell> cellPrefab) : IListView<TCell, TModel>
    where TCell : ListViewCell<TModel>
{
    readonly List<TCell> cells = [];
    IReadOnlyList<TModel> items = [];

    public SceneObject Content => content;

    public IReadOnlyList<TCell> Cells => cells;

    public void Clear()
    {
        content.DestroyChildren();
        cells.Clear();
    }

    public void SetItems(IReadOnlyList<TModel> items)
    {
        Clear();
        // Kept by reference, not copied: RefreshItems without an argument shows what the list
        // holds by then.
        this.items = items;
        for (var i = 0; i < items.Count; i++)
        {
            var cell = CreateCell();
            cell.SetModel(i, items[i]);
            cells.Add(cell);
        }
    }

    /// <summary>Never makes or removes cells.</summary>
    public void RefreshItems(IReadOnlyList<TModel> items)
    {
        this.items = items;
        RefreshItems();
    }

    public void RefreshItems()
    {
        // The list may not be longer than at the last SetItems: with 3 cells and 4 items, cells[3]
        // throws. With 2 items, the third cell keeps its old model.
        for (var i = 0; i < items.Count; i++) cells[i].SetModel(i, items[i]);
    }

    protected virtual TCell CreateCell()
    {
        var cell = cellPrefab.Create();
        content.Add(cell.Object);
        return cell;
    }
}
