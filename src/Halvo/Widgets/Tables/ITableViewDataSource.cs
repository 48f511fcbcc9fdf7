namespace Halvo;

/// <summary>Tells a <see cref="TableView"/> what to show.</summary>
public interface ITableViewDataSource
{
    /// <summary>Usually taken from <see cref="TableView.PickUpCell{T}"/>.</summary>
    TableViewCell CellAtIndexInTableView(TableView tableView, int index);

    int NumberOfCellsInTableView(TableView tableView);

    /// <summary>Along the way in which the list scrolls.</summary>
    float LengthForCellInTableView(TableView tableView, int index);
}
