/*
 * Gives ScrollList a hook of its own for nearing the end.
 */
using Engine;

namespace Halvo;

public sealed class ScrollListEvent : EventHook;
