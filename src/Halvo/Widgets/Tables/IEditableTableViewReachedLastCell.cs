namespace Halvo;

public interface IEditableTableViewReachedLastCell : ITableViewDataSource
{
    void OnReachedLastCell();
}
