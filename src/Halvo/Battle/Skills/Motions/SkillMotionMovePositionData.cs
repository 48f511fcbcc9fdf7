/*
 * Holds where characters stand after a change of position. One constructor crosses the places of
 * two characters, the other sends both ids to the one destination named by the effect. The values
 * are fixed at construction and read through the GetMoved methods, which choose by character id.
 */
using System;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Two change places, or the performer goes somewhere else.</summary>
public sealed class SkillMotionMovePositionData : SkillMotionData, ISkillMotionPositionMovable
{
    readonly Vector3 _fromCharacterMovedPosition;
    readonly int _fromCharacterMovedX;
    readonly int _fromCharacterMovedY;
    readonly Vector3 _toCharacterMovedPosition;
    readonly int _toCharacterMovedX;
    readonly int _toCharacterMovedY;

    /// <summary>
    /// Each gets the other's place: with from at (1, 2) and to at (3, 0), from ends at (3, 0), to
    /// at (1, 2), and the distance is (2, 2).
    /// </summary>
    public SkillMotionMovePositionData(SkillData skill, long performerCharacterId, SkillActionEffectData data, int fromCharaPosX, int fromCharaPosY,
        Vector3 fromCharacterLocalPosition, int toCharaPosX, int toCharaPosY, Vector3 toCharacterLocalPosition, bool isAllyBetween)
        : base(SkillMotionPhase.MovePosition, skill, performerCharacterId, data.toBattleCharacterId,
            new IntVector2(Math.Abs(fromCharaPosX - toCharaPosX), Math.Abs(fromCharaPosY - toCharaPosY)), isAllyBetween)
    {
        isCounter = data.counterSkillId != null;
        (_fromCharacterMovedX, _fromCharacterMovedY, _fromCharacterMovedPosition) = (toCharaPosX, toCharaPosY, toCharacterLocalPosition);
        (_toCharacterMovedX, _toCharacterMovedY, _toCharacterMovedPosition) = (fromCharaPosX, fromCharaPosY, fromCharacterLocalPosition);
    }

    /// <summary>
    /// Here the distance is zero and the two count as allies, as no second place is involved.
    /// </summary>
    public SkillMotionMovePositionData(SkillData skill, long fromCharacterId, SkillActionEffectData data)
        : base(SkillMotionPhase.MovePosition, skill, fromCharacterId, data.toBattleCharacterId, default, true)
    {
        isCounter = data.counterSkillId != null;
        var moveTo = data.moveTo ?? new SkillActionEffectMoveToData();
        // A missing coordinate becomes 0, which is also what GetMovedX and GetMovedY give for
        // strangers.
        _fromCharacterMovedX = _toCharacterMovedX = moveTo.x ?? 0;
        _fromCharacterMovedY = _toCharacterMovedY = moveTo.y ?? 0;
        _fromCharacterMovedPosition = _toCharacterMovedPosition = moveTo.localPosition;
    }

    public bool IsMoved(long characterId) => characterId == fromCharacterId || characterId == toCharacterId;

    public Vector3 GetMovedPosition(long characterId) => Choose(characterId, _fromCharacterMovedPosition, _toCharacterMovedPosition);

    public int GetMovedX(long characterId) => Choose(characterId, _fromCharacterMovedX, _toCharacterMovedX);

    public int GetMovedY(long characterId) => Choose(characterId, _fromCharacterMovedY, _toCharacterMovedY);

    /// <summary>
    /// An id that is neither gets zeros, which look like a real place, so ask IsMoved first. If
    /// both ids are equal, the values of from are used.
    /// </summary>
    T Choose<T>(long characterId, T ofFrom, T ofTo) where T : struct => characterId == fromCharacterId ? ofFrom : characterId == toCharacterId ? ofTo : default;
}
