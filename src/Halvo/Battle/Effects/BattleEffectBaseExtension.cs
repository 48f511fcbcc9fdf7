using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Puts effects where their descriptions say.</summary>
public static partial class BattleEffectBaseExtension
{
    /// <summary>Seen from a fighter's feet.</summary>
    public static readonly Vector3 centerOfAvatar = new(0, BattleUtil.scaleX / 2, 0);

    public static readonly Vector3 topOfAvatar = new(0, BattleUtil.scaleX, 0);

    /// <summary>On a fighter, or following him.</summary>
    /// <param name="isFor3dStage">The board, where depth says what covers what; on screens height does.</param>
    public static void WarmUp(this BattleEffectBase? effect, BattleSkillEffectData data, HalvoAvatarController avatarController, bool isFor3dStage)
    {
    }

    /// <summary>On a cell.</summary>
    public static void WarmUp(this BattleEffectBase? self, BattleSkillEffectData data, SceneObject performer, SceneObject parentTranform, Vector3 squareWorldPosition, bool isFor3dStage)
    {
    }

    /// <summary>Seconds.</summary>
    public static float CalculateMoveDuration(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data) => 0;

    public static void MoveToByAsymmetricParabola(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
    }

    public static void MoveToBySymmetricalParabola(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
    }

    public static void MoveToByStraight(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
    }
}
