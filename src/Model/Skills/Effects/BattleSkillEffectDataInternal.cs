/*
 * Adds to the basic effect text the values that BattleSkillEffectData needs. Kinds are kept as
 * plain numbers, which its constructor casts to the enums of BattleSkillEffectEnum.
 */
namespace Halvo;

/// <summary>The text of an effect that belongs to a moment of a skill's performance.</summary>
public class BattleSkillEffectDataInternal : BattleEffectDataInternal
{
    public int state { get; set; }
    public string spineEvent { get; set; } = "";
    public int trigger { get; set; }
    public int range { get; set; }
    /// <summary>
    /// Gives way to PositionType.Bone when bone is not empty.
    /// </summary>
    public int spawnPos { get; set; } = (int)BattleSkillEffectEnum.PositionType.Center;
    public int layer { get; set; } = (int)BattleSkillEffectEnum.LayerType.NearAbove;
    public string bone { get; set; } = "";
    public bool isTracking { get; set; }
    /// <summary>
    /// 0 may still become Horizontal, depending on the movement values.
    /// </summary>
    public int tween { get; set; }
    public float moveSpeed { get; set; }
    public float moveDuration { get; set; }
    public float moveAcceleration { get; set; }
    /// <summary>
    /// The sign does not matter: 4 and -4 both pull down by 4.
    /// </summary>
    public float moveGravity { get; set; }
    public float moveDumping { get; set; }
    public bool isAutoRotation { get; set; } = true;
    public bool isPenetration { get; set; }
    public float moveRelativeSquareX { get; set; }
    public float moveRelativeSquareY { get; set; }

    /// <summary>Of what is thrown at oneself; 0 and "" are the usual ones.</summary>
    public float moveGravityIfSelfTargeting { get; set; }
    public string boneIfSelfTargeting { get; set; } = "";

    public string avatarColor { get; set; } = "";
    /// <summary>
    /// 0 leaves looping to the tween; a number other than 0, 1 or 2 makes the constructor throw.
    /// </summary>
    public int loopType { get; set; }
    public int soundLoopType { get; set; }
}
