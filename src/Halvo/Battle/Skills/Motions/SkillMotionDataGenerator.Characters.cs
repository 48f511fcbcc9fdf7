/*
 * Builds the motion queues of a skill for a battle, a preview or a debug game. The three entry
 * points differ in where they get grid position, avatar and side; each wraps these in
 * SkillMotionCharacterData and hands them to GenerateMotions, whose result GenerateMotionMap lines
 * up by character id. Sides matter because two characters count as allies just when their
 * orderSequence is equal.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who stands where, in a battle and in a preview.</summary>
public static partial class SkillMotionDataGenerator
{
    public sealed class SkillMotionCharacterData(long id, Battle.OrderSequence orderSequence, int positionX, int positionY, HalvoAvatarController avatarController)
    {
        public long id { get; } = id;
        public int positionX { get; } = positionX;
        public int positionY { get; } = positionY;
        /// <summary>
        /// Read once, when the record is built, so an avatar that moves later does not change it.
        /// </summary>
        public Vector3 position { get; } = avatarController.Placement.LocalPosition;
        public Battle.OrderSequence orderSequence { get; } = orderSequence;

        /// <summary>
        /// Gives the gap on each axis, not one length: from (1, 2) to (3, 0) it is (2, 2).
        /// </summary>
        public IntVector2 GetDistanceBetween(SkillMotionCharacterData other) => new(Math.Abs(positionX - other.positionX), Math.Abs(positionY - other.positionY));
    }

    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMapForBattle(SkillActionData actionData, IBattleGameMaster gameMaster)
    {
        // Select is lazy, so a missing actor throws only when GenerateMotions walks through the
        // characters.
        var characters = actionData.EnumerateInvolvedCharacterId().Distinct().Select(id =>
        {
            var actor = gameMaster.playerController.Find(id) ?? throw new InvalidOperationException($"{id}, who has a part in {actionData.actionNumber}, has no actor.\n{actionData}");
            return new SkillMotionCharacterData(id, actor.character.team.orderSequence, actor.viewPosition.x, actor.viewPosition.y, actor.avatarController);
        });
        return GenerateMotionMap(GenerateMotions(actionData.battleCharacterId, actionData.skillData!, actionData.skillValueType ?? Skill.ValueType.None, actionData.skillValue ?? 0, actionData.effects, characters));
    }

    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMapForPreview(SkillPreviewCharacter performer, SkillPreviewCharacter target, SkillData skillData,
        Skill.ValueType skillValueType, int? skillValue, List<SkillActionEffectData> effects)
    {
        // A preview has no teams, so the side follows from the skill: if it can target opponents,
        // the target stands on the other side and isAlly becomes false.
        var targetSide = skillData.isTargetableContainsOpponent ? Battle.OrderSequence.Second : Battle.OrderSequence.First;
        return GenerateMotionMap(GenerateMotions(performer.id, skillData, skillValueType, skillValue, effects, [Of(performer, Battle.OrderSequence.First), Of(target, targetSide)]));

        static SkillMotionCharacterData Of(SkillPreviewCharacter character, Battle.OrderSequence side) => new(character.id, side, character.positionX, character.positionY, character.avatarController!);
    }

    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMapForDebug(DebugSkillGamePlayer performer, IEnumerable<DebugSkillGamePlayer> targets, IEnumerable<DebugSkillGamePlayer> addAttackers,
        DebugSkillGamePlayer? coveringTarget, SkillData skillData, Skill.ValueType skillValueType, int? skillValue, List<SkillActionEffectData> effects)
    {
        var targetSide = skillData.isTargetableContainsOpponent ? Battle.OrderSequence.Second : Battle.OrderSequence.First;
        // OfType drops the null that Append adds when there is no covering target.
        var others = targets.Append(coveringTarget).Concat(addAttackers).OfType<DebugSkillGamePlayer>().Select(player => Of(player, targetSide));
        // The performer comes first because GenerateMotions keeps the first record of an id;
        // listed among the targets too, it still stays on the First side.
        return GenerateMotionMap(GenerateMotions(performer.id, skillData, skillValueType, skillValue, effects, others.Prepend(Of(performer, Battle.OrderSequence.First))));

        static SkillMotionCharacterData Of(DebugSkillGamePlayer player, Battle.OrderSequence side) => new(player.id, side, player.positionX, player.positionY, player.avatarController);
    }
}
