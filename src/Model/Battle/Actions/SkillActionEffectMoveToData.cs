using System;
using System.Numerics;

namespace Halvo.Models.Data;

/// <summary>The cell that an effect sends somebody to.</summary>
public class SkillActionEffectMoveToData
{
    public bool? nullified { get; set; }  // stays where it is
    public int? x { get; set; }
    public int? y { get; set; }

    private Vector3? _localPosition;

    /// <summary>The cell's place in the world.</summary>
    public Vector3 localPosition => _localPosition ??= x is { } column && y is { } row
        ? BattleUtil.ToWorldPosition(column, row)
        : throw new InvalidOperationException("ノックバックはできません");

    public static SkillActionEffectMoveToData Create(Vector3? moveToLocalPosition, int toX, int toY) =>
        new() { x = toX, y = toY, _localPosition = moveToLocalPosition };
}
