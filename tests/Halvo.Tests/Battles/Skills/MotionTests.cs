using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>What each character gets to play of a skill's result, without any battle.</summary>
public sealed class MotionTests : SkillTest
{
    const int Blow = 1001, Rice = 2004, Counter = 90101;

    readonly DebugSkillGamePlayer[] players;
    readonly SceneObject stage = new("Stage");

    public MotionTests() => players = [.. new[] { (3, 2), (4, 2), (5, 2), (4, 1) }.Select((cell, i) => Place(i + 1, cell.Item1, cell.Item2))];

    public static TheoryData<string, int, SkillActionEffectData[], string> Results => new()
    {
        { "a hit", Blow, [Hit(2)], "1: NormalAttack, 2: NormalAttack" },
        { "healing plays like a blow", Rice, [new() { toBattleCharacterId = 2, healHp = 30 }, new() { toBattleCharacterId = 2, healHp = 5 }], "1: NormalAttack HealHp, 2: NormalAttack HealHp" },
        { "the covered one gives way", Blow, [Hit(3, covered: 2)], "1: NormalAttack, 3: NormalAttack, 2: NormalAttack" },
        { "a counter", Blow, [Hit(2), new() { fromBattleCharacterId = 2, toBattleCharacterId = 1, attackType = Skill.AttackType.Counter, damage = 5, counterSkillId = Counter }], "1: NormalAttack NormalAttack, 2: NormalAttack NormalAttack" },
        { "a friend strikes too", Blow, [Hit(2), new() { fromBattleCharacterId = 4, toBattleCharacterId = 2, attackType = Skill.AttackType.Additional, damage = 5 }], "1: NormalAttack, 2: NormalAttack AdditionalAttack, 4: AdditionalAttack" },
        { "nothing to drain", Blow, [Hit(2, drains: false)], "1: NormalAttack HpAbsorb, 2: NormalAttack HpAbsorb" },
    };

    [Theory, MemberData(nameof(Results), DisableDiscoveryEnumeration = true)]
    public void EverybodyGetsHisPart(string what, int skill, SkillActionEffectData[] effects, string parts)
    {
        var map = Generate(SkillData.Get(skill)!, effects);
        Assert.True(parts == string.Join(", ", map.Select(line => $"{line.Key}: {string.Join(' ', line.Value.Select(motion => motion.phase))}")), what);
    }

    [Fact]
    public void SeveralBlowsShareTheDamage()
    {
        var hit = (SkillMotionNormalAttackData)Generate(new SkillData { attackCount = 3 }, Hit(2))[1].Single();
        Assert.Equal([3, 3, 4, 0], Enumerable.Range(0, 4).Select(_ => hit.ReduceRemainingDamage()));
    }

    [Theory, InlineData(false, true), InlineData(true, false)]
    public void AMirroredBoardTurnsFriendsRound(bool isMirrored, bool isToLeft)
    {
        BattleUtil.isXInverted = isMirrored;
        var map = Generate(SkillData.Get(Blow)!, Hit(2), new() { fromBattleCharacterId = 3, toBattleCharacterId = 2, attackType = Skill.AttackType.Additional, damage = 5 });
        BattleUtil.isXInverted = false;
        Assert.Equal(isToLeft, ((SkillMotionAdditionalAttackData)map[3].Single()).isAttackToLeft);
    }

    [Fact]
    public void AResultCanBeTriedWithoutABattle()
    {
        var ends = new List<SkillUnitBase.SkillEndReason>();
        var unit = new DebugSkillUnit { onSkillAnimationEnd = ends.Add, isEnableSE = false };
        unit.Setup(players[0], [players[1]], [players[3]], null, SkillData.Get(Blow)!, Skill.ValueType.Power, 100,
            [Hit(2), new() { fromBattleCharacterId = 4, toBattleCharacterId = 2, attackType = Skill.AttackType.Additional, damage = 5 }], new BattleEffectController(stage));
        var routines = new UserCoroutineExecutor();
        foreach (var block in unit.blockDictionary.Values) routines.Start(block.coStartEnumerator!);
        Wait(() =>
        {
            routines.UpdatePerFrame(Time.Delta);
            return ends.Count > 0;
        }, 20);
        Assert.Equal([SkillUnitBase.SkillEndReason.Completed], ends);
    }

    static SkillActionEffectData Hit(long to, long? covered = null, bool drains = true) =>
        new() { toBattleCharacterId = to, coveredBattleCharacterId = covered, attackType = Skill.AttackType.Normal, damage = 10, nullifiedHpAbsorb = drains ? null : true };

    OrderedDictionary<long, Queue<SkillMotionData>> Generate(SkillData skill, params SkillActionEffectData[] effects) =>
        SkillMotionDataGenerator.GenerateMotionMapForDebug(players[0], players[1..], [], null, skill, Skill.ValueType.Power, 100, [.. effects]);

    DebugSkillGamePlayer Place(long id, int x, int y)
    {
        var making = HalvoAvatarController.CreateAsync(new CharacterAvatarData(Tour.Cast.Ren, 1, Tour.Cast.Ren, 1, null, null));
        Wait(() => making.IsCompleted);
        making.Result.Object.SetParent(stage);
        var player = making.Result.Object.Add<DebugSkillGamePlayer>();
        (player.id, player.avatarController) = (id, making.Result);
        player.SetPosition(x, y);
        return player;
    }
}
