using System;
using System.Numerics;

namespace Halvo.Models.Data;

/// <summary>The cell that an effect sends somebody to.</summary>
public class SkillActionEffectMoveToData
{
    [PackedKey(1)] public bool? nullified { get; set; }  // stays where it is
    [PackedKey(2)] public int? x { get; set; }
    [PackedKey(3)] public int? y { get; set; }

    private Vector3? _localPosition;

    /// <summary>The cell's place in the world.</summary>
    public Vector3 localPosition => _localPosition ??= x is { } column && y is { } row
        ? BattleUtil.ToWorldPosition(column, row)
        : throw new InvalidOperationException("ノックバックはできません");

    public static SkillActionEffectMoveToData Create(Vector3? moveToLocalPosition, int toX, int toY) =>
        new() { x = toX, y = toY, _localPosition = moveToLocalPosition };
}
