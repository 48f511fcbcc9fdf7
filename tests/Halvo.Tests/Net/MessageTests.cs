using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Formatters;
using Halvo.Models.Messages;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class MessageTests
{
    [Fact]
    public void NestedRecordsAreReadOnceAndAbsentValuesStayAbsent()
    {
        var message = Message<BattleSkillActionMessage>(new PackedMap
        {
            [1] = 3L,
            [2] = 2L,
            [3] = new PackedMap
            {
                [1] = 77L,
                [3] = new List<object?> { 4L, 5L },
                [8] = new PackedMap { [1] = 2L },
                [10] = new List<object?>
                {
                    new PackedMap { [2] = 78L, [6] = null, [11] = new PackedMap { [2] = 1L }, [20] = 30100L, [22] = new List<object?> { new PackedMap { [1] = 1L } } },
                },
            },
        });
        Assert.Equal((3, Battle.OrderSequence.Second), (message.turnNumber, message.orderSequence));
        Assert.Null(message.leftBattleRoomInfo);
        var action = message.skillAction!;
        Assert.Same(action, message.skillAction);
        Assert.Equal([4, 5], action.actionNumbers);
        Assert.Equal((2, 0), (action.targetSquare.x, action.targetSquare.y));
        Assert.Null(action.effectDescriptions);
        var effect = Assert.Single(action.effects);
        Assert.Equal((78, null, BattleCharacter.SkillEffectType.AttackBuff), (effect.toBattleCharacterId, effect.damage, effect.skillEffectType));
        Assert.Equal((1, null), (effect.knockbackTo!.x, effect.knockbackTo.y));
        Assert.Null(effect.drawTo);
    }

    [Fact]
    public void WrongShapesFailWhenTheyAreRead()
    {
        var proceed = Message<BattleOrderProceedMessage>(new PackedMap { [3] = "2024-05-01 12:34:56.789", [6] = new PackedMap() });
        Assert.Equal(new DateTime(2024, 5, 1, 12, 34, 56, 789), proceed.nextOrderStartAt);
        Assert.Equal(default, proceed.nextOrderEndAt);
        Assert.StartsWith("Value in key '6' is a dictionary, but type of property is 'System.Collections.Generic.List", Fails(() => proceed.newActiveBattleCharacters));

        var chat = Message<ChatMessageMessage>(new PackedMap { [1] = null, [3] = 99L, [5] = 12L });
        Assert.Equal(("12", 99), (chat.messageContent, (int)chat.mentionType));
        Fails(() => chat.userId);

        static string Fails(Func<object?> read) => Assert.Throws<FormatException>(read).Message;
    }

    /// <summary>The keys that client and server agreed on, from 1.</summary>
    [Theory]
    [InlineData(typeof(PointData), "x y")]
    [InlineData(typeof(BattleRoomCurrentStateData), "battleRoomId chainGauge knockOutCount chainBurstRequestedUserIds battleCharacters scoreInfo")]
    [InlineData(typeof(BattleRoomScoreData), "totalScore categoryScores")]
    [InlineData(typeof(BattleCategoryScoreData), "scoreCategory score")]
    [InlineData(typeof(BattleCharacterCurrentStateData), "id status currentHp currentAp currentBarrier position skillEffects moveCoolTimeMs initialMoveCoolTimeMs initialMoveStopTimeMs lastMovedSecond passiveEffects isAIModeOn availableSkills knockedOutAt talkTargetBattleCharacterId talkTargetSquareX talkTargetSquareY")]
    [InlineData(typeof(BattleCharacterSkillEffectData), "type coveringBattleCharacterId coveredByBattleCharacterId shortEffectDescription remainingCount remainingTurn movingRangeExpandLengthX")]
    [InlineData(typeof(BattleCharacterSkillData), "id skillId skillLevel availableType waitTurnNumber skillValueType skillValue effectedSkillValue sealRemainingTurn")]
    [InlineData(typeof(PassiveEffectData), "type count")]
    [InlineData(typeof(MoveActionData), "battleCharacterId actionNumber actionNumbers releasedEffectDescriptions moveFrom moveTo lastMovedSecond cutInBattleCharacterIds burnEffect")]
    [InlineData(typeof(BurnEffectData), "battleCharacterId damage")]
    [InlineData(typeof(DamageOverTimeEffectData), "battleCharacterId damage")]
    [InlineData(typeof(HealOverTimeEffectData), "battleCharacterId healHp")]
    [InlineData(typeof(OrderCleanupInfoData), "damageOverTimeEffects healOverTimeEffects releasedEffectDescriptions")]
    [InlineData(typeof(NewActiveBattleCharacterData), "userId replacedBattleCharacterId battleCharacterId positionX positionY ap")]
    [InlineData(typeof(SkillActionData), "battleCharacterId actionNumber actionNumbers releasedEffectDescriptions skillId skillLevel position targetSquare effectDescriptions effects battleStatus canComboUntil comboCount cutInBattleCharacterIds skillValueType skillValue selectedTargetBattleCharacterId")]
    [InlineData(typeof(SkillActionEffectData), "fromBattleCharacterId toBattleCharacterId attackType comboDamageUpRate damageUpByRemainingHpThresholdType damage isCritical additionalDamage isKnockedOut barrierBroke knockbackTo drawTo moveTo healHp gotBarrierAmount coveredBattleCharacterId remainingCount remainingTurn movingRangeExpandLengthX skillEffectType isNeutralized neutralizedSkillEffects nullified nullifiedHpAbsorb isPositionSwapped isDamageReduced counterSkillId counterSkillValueType counterSkillValue isEndured isHealHpByPassiveEffect warningSkillId warningSkillLevel absorbApAmount")]
    [InlineData(typeof(SkillActionEffectMoveToData), "nullified x y")]
    [InlineData(typeof(NeutralizedSkillEffectData), "type")]
    public void RecordsKeepTheirKeys(Type record, string names) => Assert.Equal(names.Split(' ').Select((name, i) => (i + 1, name)), PackedRecord.Properties(record).Select(member => (member.Key, member.Property.Name)));

    [Fact]
    public void RecordWrittenByTheServerIsReadBackTheSame()
    {
        var state = new BattleCharacterCurrentStateData
        {
            id = 5_000_000_000,
            status = BattleCharacter.Status.KnockedOut,
            position = new PointData { x = 1, y = 2 },
            skillEffects = [new BattleCharacterSkillEffectData { type = BattleCharacter.SkillEffectType.Burn, remainingTurn = 2 }],
            knockedOutAt = new DateTime(2024, 5, 1, 12, 0, 1),
        };
        var frame = (PackedMap)PackedValue.Read(PackedValue.Write(PackedRecord.Write(state)))!;
        Assert.False(frame.ContainsKey(11));
        Assert.Equal(Json.Write(state), Json.Write(PackedRecord.Read(typeof(BattleCharacterCurrentStateData), frame)));
    }

    static T Message<T>(PackedMap payload) where T : MsgPackProtocolObject, new()
    {
        var message = new T();
        message.SetValues(4, 1, payload);
        return message;
    }
}
