/*
 * Gives the place of the player's words as a flat spot with no offset, its position read from
 * emoticonLocation at each call.
 */
using System;
using System.Numerics;

namespace Halvo;

public partial class BattleEmoticonMenu
{
    public bool isLeft => false;

    public bool stayAtFirstPosition => false;

    public Vector3 position => emoticonLocation.Placement.Position;

    public bool is3d => false;

    public int stageY => BattleUtil.UnsetCell;

    public float offsetX => 0;

    public float offsetY => 0;

    public void SetOverridePositionRelative(Vector3? position) => throw new NotImplementedException();
}
