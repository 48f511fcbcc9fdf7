/*
 * Chooses the axis along which a ResizableScrollList places and measures its records.
 */
namespace Halvo;

public enum ResizableScrollListDirection
{
    Horizon = 0,
    Vertical = 1,
}
