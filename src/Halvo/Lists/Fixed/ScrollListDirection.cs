/*
 * Chooses the axis along which ScrollList places its sets and scrolls.
 */
namespace Halvo;

public enum ScrollListDirection
{
    Horizontal = 0,
    Vertical = 1,
}
