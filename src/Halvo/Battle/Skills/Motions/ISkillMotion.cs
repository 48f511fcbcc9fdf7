using System.Collections.Generic;
using System.Numerics;

namespace Halvo;

/// <summary>Somebody loses hit points.</summary>
public interface ISkillMotionDamage
{
    int totalDamage { get; }

    /// <summary>Survives with one hit point.</summary>
    bool isEndured { get; }

    bool isDamageReduced { get; }

    bool isCritical { get; }

    /// <summary>In how many numbers the damage shows.</summary>
    int damageCount { get; }
}

/// <summary>Damage that falls in several blows. Whoever shows a blow takes its share.</summary>
public interface ISkillMotionMultistageDamage : ISkillMotionDamage
{
    int remainingDamageCount { get; }

    int remainingDamage { get; }

    /// <summary>Takes the next blow's share; the last one takes all that is left.</summary>
    int ReduceRemainingDamage();

    int PeekNextDamage();
}

/// <summary>Somebody ends on another cell.</summary>
public interface ISkillMotionPositionMovable
{
    bool IsMoved(long characterId);

    Vector3 GetMovedPosition(long characterId);

    int GetMovedX(long characterId);

    int GetMovedY(long characterId);
}

/// <summary>Shows on somebody as an effect.</summary>
public interface ISkillMotionEffectSpawnable
{
    IEnumerable<long> EnumerateCharacterIds();

    BattleSkillEffectEnum.SkillState GetSkillState();
}
