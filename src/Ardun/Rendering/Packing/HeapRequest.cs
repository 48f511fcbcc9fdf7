using System;

namespace Ardun.Rendering;

/// <summary>The width that a sprite needs in a line: rounded without and with the distance that neighbours may force.</summary>
readonly record struct HeapRequest(int Packed, int PackedWithPadding, int Content, int Padding)
{
    /// <summary>Whether the sprite fits between these neighbours, and how much of the offered width it then takes.</summary>
    public bool TryFit(int offered, HeapBlock? left, HeapBlock? right, out int fitted)
    {
        var need = Content + Missing(left?.Allocation?.Right) + Missing(right?.Allocation?.Left);
        fitted = offered == 0 ? 0 : need <= Packed ? Packed : PackedWithPadding;
        return offered > 0 && offered >= fitted;
    }

    int Missing(int? gap) => gap == null ? 0 : Math.Max(0, Padding - gap.Value);
}
