/*
 * Turns the effects of a skill into motions and hands them out by character. The entry points for
 * battle, preview and debug describe the characters and call GenerateMotions, which picks a motion
 * class by phase for one effect after another. When that list is complete, AddFakeAttacks may put
 * blows without damage in front of it. GenerateMotionMap then queues the motions under the ids
 * they concern, in list order. Nothing is kept between calls, but the queues of one map share
 * their motion objects.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Turns the flat list of a skill's effects into happenings, lined up for each character whom they concern.</summary>
public static class SkillMotionDataGenerator
{
    /// <summary>
    /// The source and target of each effect must be among the characters, or the lookup throws
    /// KeyNotFoundException. That holds even for effects whose phase yields no motion, since the
    /// lookup comes before the switch.
    /// </summary>
    public static List<SkillMotionData> GenerateMotions(long performerCharacterId, SkillData skillData, Skill.ValueType skillValueType, int? skillValue,
        List<SkillActionEffectData> effects, IEnumerable<SkillMotionCharacterData> characters)
    {
        var facts = new Dictionary<long, SkillMotionCharacterData>();
        // TryAdd lets the first record of an id win and ignores later ones, so the order of the
        // characters decides which side a repeated id is on.
        foreach (var character in characters) facts.TryAdd(character.id, character);
        var motions = new List<SkillMotionData>();
        foreach (var effect in effects) Add(motions, effect, facts);
        // Has to come after the loop, because it asks whether any effect at all became a normal
        // attack.
        AddFakeAttacks(motions, skillData);
        return motions;

        void Add(List<SkillMotionData> motions, SkillActionEffectData effect, Dictionary<long, SkillMotionCharacterData> facts)
        {
            // An effect without a source of its own counts as coming from the performer.
            var (fromId, toId) = (effect.fromBattleCharacterId ?? performerCharacterId, effect.toBattleCharacterId);
            var (from, to) = (facts[fromId], facts[toId]);
            var (distance, isAlly) = (from.GetDistanceBetween(to), from.orderSequence == to.orderSequence);
            // Searches the entire effect list, not just this effect, since the passives that bear
            // on it may be listed in other entries.
            var passives = FindPassiveEffectTypes(effects, performerCharacterId, fromId, toId, effect.CalcuatePassivePhase());
            // A counter is shown with its own skill; if that id yields no data, the performed
            // skill stands in.
            var skill = effect.counterSkillId is { } counter ? SkillData.Get(counter) ?? skillData : skillData;
            var phase = effect.CalculateMotionPhase();
            // The order of the cases matters. Those above the IsAny guard make a motion per
            // effect, so two hits on one target stay two motions; those below it are reached only
            // while the pair has no motion of that phase yet.
            switch (phase)
            {
                case SkillMotionPhase.Unknown or SkillMotionPhase.EffectSpawnable or SkillMotionPhase.Impactable: break;
                case SkillMotionPhase.NormalAttack:
                    motions.Add(new SkillMotionNormalAttackData(skill, fromId, effect, effects, skillValueType, skillValue, distance, isAlly, passives));
                    // Null instead of the effects makes the sum 0, so this motion shows the
                    // refused absorption and no healing.
                    if (effect.nullifiedHpAbsorb == true) motions.Add(new SkillMotionHpAbsorbData(skill, performerCharacterId, fromId, toId, null, passives));
                    break;
                case SkillMotionPhase.AdditionalAttack:
                    // IsToLeft compares columns and flips the answer on a mirrored board. From
                    // column 3 to column 1 it is true, mirrored it is false, and within one column
                    // it is false either way.
                    motions.Add(new SkillMotionAdditionalAttackData(skill, effect, effects, distance, isAlly, IsToLeft(from, to), passives));
                    break;
                case SkillMotionPhase.MovePosition when effect.skillEffectType == BattleCharacter.SkillEffectType.Move:
                    motions.Add(new SkillMotionMovePositionData(skill, fromId, effect));
                    break;
                case SkillMotionPhase.MovePosition:
                    // A MovePosition effect that is not a Move gives a motion only if the swap
                    // took place.
                    if (effect.isPositionSwapped == true)
                        motions.Add(new SkillMotionMovePositionData(skill, fromId, effect, from.positionX, from.positionY, from.position, to.positionX, to.positionY, to.position, isAlly));
                    break;
                case SkillMotionPhase.SelfDamage: motions.Add(new SkillMotionSelfDamageData(skill, fromId, effect)); break;
                case SkillMotionPhase.Barrier: motions.Add(new SkillMotionBarrierData(skill, fromId, effect, distance, isAlly)); break;
                // The others add up all that passes between the two, so one of each is enough.
                case var _ when IsAny(motions, phase, fromId, toId): break;
                // From here on the motion gets all effects and picks those of its pair itself.
                // With heals of 30 and 20 between the same two, the first effect makes one motion
                // of 50 and the second ends at the guard above.
                case SkillMotionPhase.NormalEffect: motions.Add(new SkillMotionNormalEffectData(skill, performerCharacterId, fromId, toId, distance, isAlly, effects, passives)); break;
                case SkillMotionPhase.HealHp: motions.Add(new SkillMotionHealHpData(skill, performerCharacterId, fromId, toId, effects, distance, isAlly)); break;
                case SkillMotionPhase.HpAbsorb: motions.Add(new SkillMotionHpAbsorbData(skill, performerCharacterId, fromId, toId, effects, passives)); break;
                case SkillMotionPhase.ApAbsorb: motions.Add(new SkillMotionApAbsorbData(skill, performerCharacterId, fromId, toId, distance, isAlly, effects)); break;
                // A new phase needs a case of its own, or its first effect ends the generation
                // here.
                default: throw new ArgumentOutOfRangeException(nameof(effects), phase, null);
            }
        }
    }

    /// <summary>The same happening stands in the line of everybody whom it concerns.</summary>
    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMap(IEnumerable<SkillMotionData> motions)
    {
        // Keeps the ids in the order in which the motions first mention them.
        var map = new OrderedDictionary<long, Queue<SkillMotionData>>();
        foreach (var motion in motions)
            foreach (var id in motion.RelatedCharacterIds())
            {
                if (!map.TryGetValue(id, out var queue)) map[id] = queue = [];
                // The queues hold the same object, not copies, so a change to it, such as damage
                // counted down in a normal attack, shows in the line of everybody concerned.
                queue.Enqueue(motion);
            }
        return map;
    }

    public static bool IsAny(List<SkillMotionData> motions, SkillMotionPhase phase, long fromCharacterId, long toCharacterId) =>
        motions.Exists(motion => motion.IsDuplicated(phase, fromCharacterId, toCharacterId));

    /// <summary>
    /// Keeps the order of the effects and does not remove repeated types.
    /// </summary>
    public static List<PassiveEffect.Type> FindPassiveEffectTypes(List<SkillActionEffectData> effects, long performerCharacterId, long fromCharacterId, long toCharacterId, SkillPassivePhase passivePhase) =>
        effects.Where(effect => effect.IsSatisfiedPassiveEffect(passivePhase, performerCharacterId, fromCharacterId, toCharacterId)).SelectMany(effect => effect.GetPassiveEffectTypes()).ToList();

    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMapForBattle(SkillActionData actionData, IBattleGameMaster gameMaster)
    {
        // Distinct saves a second lookup for an id with several parts. The lookups run only when
        // GenerateMotions enumerates the result, so the exception comes from inside that call.
        var characters = actionData.EnumerateInvolvedCharacterId().Distinct().Select(id =>
        {
            var actor = gameMaster.playerController.Find(id) ?? throw new InvalidOperationException($"{id}, who has a part in {actionData.actionNumber}, has no actor.\n{actionData}");
            return new SkillMotionCharacterData(id, actor.character.team.orderSequence, actor.viewPosition.x, actor.viewPosition.y, actor.avatarController);
        });
        // skillData must be set here; a missing value type or value is passed on as None or 0.
        return GenerateMotionMap(GenerateMotions(actionData.battleCharacterId, actionData.skillData!, actionData.skillValueType ?? Skill.ValueType.None, actionData.skillValue ?? 0, actionData.effects, characters));
    }

    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMapForPreview(SkillPreviewCharacter performer, SkillPreviewCharacter target, SkillData skillData,
        Skill.ValueType skillValueType, int? skillValue, List<SkillActionEffectData> effects)
    {
        // With no team to ask, the side is inferred from whom the skill may target. The performer
        // is on First, so First here means ally.
        var targetSide = skillData.isTargetableContainsOpponent ? Battle.OrderSequence.Second : Battle.OrderSequence.First;
        return GenerateMotionMap(GenerateMotions(performer.id, skillData, skillValueType, skillValue, effects, [Of(performer, Battle.OrderSequence.First), Of(target, targetSide)]));

        static SkillMotionCharacterData Of(SkillPreviewCharacter character, Battle.OrderSequence side) => new(character.id, side, character.positionX, character.positionY, character.avatarController!);
    }

    public static OrderedDictionary<long, Queue<SkillMotionData>> GenerateMotionMapForDebug(DebugSkillGamePlayer performer, IEnumerable<DebugSkillGamePlayer> targets, IEnumerable<DebugSkillGamePlayer> addAttackers,
        DebugSkillGamePlayer? coveringTarget, SkillData skillData, Skill.ValueType skillValueType, int? skillValue, List<SkillActionEffectData> effects)
    {
        var targetSide = skillData.isTargetableContainsOpponent ? Battle.OrderSequence.Second : Battle.OrderSequence.First;
        // Covering target and additional attackers take the same side as the targets; OfType
        // removes a null covering target.
        var others = targets.Append(coveringTarget).Concat(addAttackers).OfType<DebugSkillGamePlayer>().Select(player => Of(player, targetSide));
        // Prepended so that the performer's own record wins in TryAdd if the same player is also
        // listed among the others.
        return GenerateMotionMap(GenerateMotions(performer.id, skillData, skillValueType, skillValue, effects, others.Prepend(Of(performer, Battle.OrderSequence.First))));

        static SkillMotionCharacterData Of(DebugSkillGamePlayer player, Battle.OrderSequence side) => new(player.id, side, player.positionX, player.positionY, player.avatarController);
    }

    /// <summary>A skill that hurts nobody is performed like a blow all the same: one for each pair, before everything else.</summary>
    static void AddFakeAttacks(List<SkillMotionData> motions, SkillData skillData)
    {
        // One real normal attack, on whichever target, is enough to leave out the fake ones for
        // all pairs.
        if (motions.Exists(motion => motion.phase == SkillMotionPhase.NormalAttack)) return;
        // A list apart, as motions must not grow while it is enumerated.
        var fakes = new List<SkillMotionData>();
        foreach (var motion in motions)
            if (motion.phase.IsImpactable() && !IsAny(fakes, SkillMotionPhase.NormalAttack, motion.fromCharacterId, motion.toCharacterId)) fakes.Add(new SkillMotionNormalAttackData(motion, skillData));
        // Inserted as a block, so the fakes keep their order: heals from A to B and from A to C
        // become blow A-B, blow A-C, heal A-B, heal A-C.
        motions.InsertRange(0, fakes);
    }

    /// <summary>As it is seen, on a mirrored board too.</summary>
    static bool IsToLeft(SkillMotionCharacterData from, SkillMotionCharacterData to) =>
        to.positionX != from.positionX && to.positionX < from.positionX != BattleUtil.isXInverted;

    public sealed class SkillMotionCharacterData(long id, Battle.OrderSequence orderSequence, int positionX, int positionY, HalvoAvatarController avatarController)
    {
        public long id { get; } = id;
        public int positionX { get; } = positionX;
        public int positionY { get; } = positionY;
        /// <summary>
        /// A snapshot from the moment of creation. A position swap relies on it to send either
        /// character to where the other stood.
        /// </summary>
        public Vector3 position { get; } = avatarController.Placement.LocalPosition;
        public Battle.OrderSequence orderSequence { get; } = orderSequence;

        /// <summary>
        /// Column and row gaps stay separate and lose their sign, so the result is the same in both
        /// directions.
        /// </summary>
        public IntVector2 GetDistanceBetween(SkillMotionCharacterData other) => new(Math.Abs(positionX - other.positionX), Math.Abs(positionY - other.positionY));
    }
}
