using System;

namespace Halvo.Models.Data;

/// <summary>The cells between two cells along the straight line between their centres, neither end included.</summary>
public ref struct LineOfSight
{
    private readonly IntVector2 _from;
    private readonly int _stepX, _stepY;
    private readonly bool _isMajorX;
    private readonly int _major, _minor;
    private int _k, _previous;
    private IntVector2? _second;

    public LineOfSight(IntVector2 from, IntVector2 to)
    {
        var (dx, dy) = (to.x - from.x, to.y - from.y);
        _from = from;
        (_stepX, _stepY) = (dx < 0 ? -1 : 1, dy < 0 ? -1 : 1);
        _isMajorX = Math.Abs(dx) >= Math.Abs(dy);
        _major = Math.Max(Math.Abs(dx), Math.Abs(dy));
        _minor = Math.Min(Math.Abs(dx), Math.Abs(dy));
    }

    public IntVector2 Current { get; private set; }

    public readonly LineOfSight GetEnumerator() => this;

    public bool MoveNext()
    {
        if (_second is { } second)
        {
            Current = second;
            _second = null;
            return true;
        }
        while (_k < _major)
        {
            // The minor offset where the line leaves this major step, halves rounded up.
            var crossing = _minor * (2 * _k + 1);
            var whole = crossing / (2 * _major);
            var edge = (2 * whole + 1) * _major;
            var offset = crossing >= edge ? whole + 1 : whole;
            // A line through a corner touches neither of the two cells beside it.
            var entersRow = crossing != edge && offset != _previous;
            _previous = offset;
            var k = _k++;
            if (k + 1 < _major)
            {
                Current = Cell(k + 1, offset);
                if (entersRow)
                    _second = Cell(k, offset);
                return true;
            }
            if (entersRow)
            {
                Current = Cell(k, offset);
                return true;
            }
        }
        return false;
    }

    private readonly IntVector2 Cell(int major, int minor) => _isMajorX
        ? new IntVector2(_from.x + major * _stepX, _from.y + minor * _stepY)
        : new IntVector2(_from.x + minor * _stepX, _from.y + major * _stepY);
}
