/*
 * Gives the scroll list's events their own type, adding nothing to EventHook.
 */
using Engine;

namespace Halvo;

public sealed class ResizableScrollListEvent : EventHook;
