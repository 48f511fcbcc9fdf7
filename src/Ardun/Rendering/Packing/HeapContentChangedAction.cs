/*
 * Tells listeners whether to read a sprite's place again or drop it.
 */
namespace Ardun.Rendering;

public enum HeapContentChangedAction
{
    Updated = 0,
    Removed = 1,
}
