using System.Collections.Generic;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Formatters;
using Xunit;

namespace Halvo.Tests.Model;

/// <summary>1 pulls 2 close, fails to push 3, changes places with 4 and steps aside, while 5 takes a hit for 6.</summary>
public sealed class SkillActionTests : HostTest
{
    static readonly SkillActionData action = new()
    {
        battleCharacterId = 1,
        actionNumber = (1L << 53) + 1,
        actionNumbers = [7],
        releasedEffectDescriptions = [],
        skillId = 1,
        skillLevel = 1,
        position = new PointData(1, 1),
        targetSquare = new PointData(4, 2),
        effectDescriptions = ["よろけた"],
        cutInBattleCharacterIds = [],
        battleStatus = Battle.BattleStatus.InBattle,
        effects =
        [
            new() { toBattleCharacterId = 2, attackType = Skill.AttackType.Normal, damage = 120, isCritical = true, drawTo = new() { x = 2, y = 1 } },
            new() { toBattleCharacterId = 3, attackType = Skill.AttackType.Normal, damage = 80, knockbackTo = new() { nullified = true, x = 6, y = 1 } },
            new() { toBattleCharacterId = 4, isPositionSwapped = true },
            new() { toBattleCharacterId = 5, coveredBattleCharacterId = 6, attackType = Skill.AttackType.Normal, damage = 10 },
            new() { fromBattleCharacterId = 2, toBattleCharacterId = 1, skillEffectType = BattleCharacter.SkillEffectType.Move },
        ],
    };

    public SkillActionTests() => new List<SkillData>
    {
        new() { id = 1, effectTypes = [Skill.EffectType.Attack], subEffectTypes = [Skill.EffectType.Move] },
    }.CreateTable();

    [Fact]
    public void ActionTellsWhomItTouchesAndWhereEverybodyEndsUp()
    {
        Assert.Equal([1, 2, 3, 4, 5, 6, 1, 2], action.EnumerateInvolvedCharacterId());
        Assert.Equal([Cell(2, 1), Cell(1, 1), Cell(4, 2)], action.EnumerateInvolvedCell());
        var places = new Dictionary<long, int> { [1] = Cell(1, 1), [2] = Cell(3, 1), [3] = Cell(5, 1), [4] = Cell(1, 0), [5] = Cell(0, 0) };
        action.UpdateCharacterToCellMap(places);
        Assert.Equal(new() { [1] = Cell(4, 2), [2] = Cell(2, 1), [3] = Cell(5, 1), [4] = Cell(1, 1), [5] = Cell(0, 0) }, places);
        Assert.True(action.ContainsBoardChange());

        static int Cell(int x, int y) => BattleUtil.MakeCellId(x, y);
    }

    [Fact]
    public void PushAndAnswerBringTheSameRecord()
    {
        var text = Json.Write(action);
        Assert.Equal(text, Json.Write(Json.Read<SkillActionData>(text)!));
        var pushed = (PackedMap)PackedValue.Read(PackedValue.Write(PackedRecord.Write(action)))!;
        Assert.Equal(text, Json.Write(PackedRecord.Read(typeof(SkillActionData), pushed)));
    }
}
