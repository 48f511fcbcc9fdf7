using System.Collections;
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>
/// The cells that a skill can be aimed at, or those that it covers, row by row and left to right. They are looked for
/// while the caller walks them; a plain foreach allocates nothing.
/// </summary>
public readonly struct SkillCells : IEnumerable<IntVector2>
{
    private readonly SkillData _skill;
    private readonly IntVector2 _performer;
    private readonly IntVector2? _target;
    private readonly int _stageSizeX;
    private readonly int _stageSizeY;

    /// <param name="target">The cell aimed at, for the covered cells; null for the cells that can be aimed at.</param>
    internal SkillCells(SkillData skill, IntVector2 performer, IntVector2? target, int stageSizeX, int stageSizeY)
    {
        _skill = skill;
        _performer = performer;
        _target = target;
        _stageSizeX = stageSizeX;
        _stageSizeY = stageSizeY;
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<IntVector2> IEnumerable<IntVector2>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<IntVector2>
    {
        private readonly SkillCells _cells;
        private readonly int _xBegin, _xEnd, _yEnd;
        private int _x, _y;

        internal Enumerator(SkillCells cells)
        {
            _cells = cells;
            if (cells._target is { } target)
                cells._skill.GetEffectBound(out _xBegin, out _xEnd, out _y, out _yEnd, cells._performer.x, cells._performer.y,
                    target.x, target.y, cells._stageSizeX, cells._stageSizeY);
            else
                cells._skill.GetTargetableBound(out _xBegin, out _xEnd, out _y, out _yEnd, cells._performer.x,
                    cells._performer.y, cells._stageSizeX, cells._stageSizeY);
            _x = _xBegin - 1;
        }

        public readonly IntVector2 Current => new(_x, _y);

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (_y < _yEnd)
            {
                while (++_x < _xEnd)
                    if (Holds())
                        return true;
                _x = _xBegin - 1;
                _y++;
            }
            return false;
        }

        public readonly void Reset() => throw new System.NotSupportedException();

        public readonly void Dispose()
        {
        }

        private readonly bool Holds()
        {
            var (skill, performer) = (_cells._skill, _cells._performer);
            return _cells._target is { } target
                ? skill.IsInEffectRange(_x, _y, target.x, target.y, performer.x, performer.y)
                : skill.IsInTargetableRange(_x, _y, performer.x, performer.y);
        }
    }
}
