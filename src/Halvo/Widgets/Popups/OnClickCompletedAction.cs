namespace Halvo;

/// <summary>What follows the handler of a popup's button.</summary>
public enum OnClickCompletedAction
{
    CallClose = 0,
    Nothing = 1,
}
