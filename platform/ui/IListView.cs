/*
 * Contract of a list that shows models through its cells.
 */
namespace Halvark.UI;

public interface IListView<TCell, TModel>
{
    IReadOnlyList<TCell> Cells { get; }

    void SetItems(IReadOnlyList<TModel> items);

    void RefreshItems(IReadOnlyList<TModel> items);

    void RefreshItems();
}
