namespace Halvo;

/// <summary>Where the items of a column go from the first one.</summary>
public enum ScrollListUpDown
{
    Up = 0,
    Down = 1,
}
