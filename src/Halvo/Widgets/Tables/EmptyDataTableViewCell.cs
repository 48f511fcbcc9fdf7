namespace Halvo;

/// <summary>Says that there is nothing to show.</summary>
public class EmptyDataTableViewCell : TableViewCell;
