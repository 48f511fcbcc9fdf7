using System.Collections.Generic;

namespace Ardun.Rendering;

/// <summary>Which sprites of an atlas have new pixels or a new place in its texture, or have lost theirs.</summary>
public sealed record HeapContentChangedEventArgs(HeapContentChangedAction Action, IReadOnlySet<string> AllocationNames);
