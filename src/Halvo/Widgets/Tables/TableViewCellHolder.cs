namespace Halvo;

/// <summary>The place of one row, with its cell while that can be seen.</summary>
public sealed class TableViewCellHolder
{
    public TableViewCell? cell { get; set; }
}
