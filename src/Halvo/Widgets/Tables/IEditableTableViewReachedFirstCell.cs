namespace Halvo;

public interface IEditableTableViewReachedFirstCell : ITableViewDataSource
{
    void OnReachedFirstCell();
}
