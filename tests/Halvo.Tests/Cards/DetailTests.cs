/*
 * Checks the effect lines of a skill card's detail page, with and without a preview of the next
 * level. The constructor lays down labels, one skill, its effects at three levels and the levels
 * themselves, then the test opens the page at a level and joins the visible texts into one string
 * to compare. The levels differ so that values rise, fall, stay, vanish and appear.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Cards;

public sealed class DetailTests : WidgetTest
{
    const int Plain = 1, Signed = 2, Hidden = 3, New = 4;

    readonly SkillData skill = new() { id = 1, name = "技", rarity = 1, classType = 1, usableType = Skill.UsableType.Common, targetType = Skill.TargetType.Self };

    public DetailTests()
    {
        new List<SkillEffectLabelMasterData>
        {
            // The sort order differs from the order of the rows: Signed comes before Plain on the
            // page. Hidden would come first if it were shown.
            new() { id = Plain, label = "威力", sortOrder = 2 }, new() { id = Signed, label = "攻撃", sortOrder = 1, prefixText = "+", postfixText = "%" },
            new() { id = Hidden, label = "", sortOrder = 0, isHidden = true }, new() { id = New, label = "押し", sortOrder = 3, postfixText = "マス" },
        }.CreateTable();
        new List<SkillData> { skill }.CreateTable();
        static SkillEffectForDisplayData Value(int label, int value) => new() { skillEffectLabelMasterId = label, value = value };
        new List<SkillEffectMasterData>
        {
            // Between levels 2 and 3 Plain falls by 5, Signed stays at 12, Hidden goes and New
            // arrives.
            new() { id = 1, skillId = 1, skillLevel = 1, skillEffectForDisplayList = [Value(Plain, 100), Value(Signed, 10), Value(Hidden, 1)] },
            new() { id = 2, skillId = 1, skillLevel = 2, skillEffectForDisplayList = [Value(Plain, 115), Value(Signed, 12), Value(Hidden, 2)] },
            new() { id = 3, skillId = 1, skillLevel = 3, skillEffectForDisplayList = [Value(Plain, 110), Value(Signed, 12), Value(New, 2)] },
        }.CreateTable();
        SkillData.MakeSkillEffectMasterDataTable();
        new List<SkillLevelMasterData>(Enumerable.Range(1, 3).Select(level => new SkillLevelMasterData { id = level, level = level, rarity = 1, classType = 1 })).CreateTable();
    }

    /// <summary>
    /// At level 2 with a preview, 110 - 115 gives "-5", the unchanged 12 gets no addition, and New,
    /// which has no value yet, reads "なし" before "2マス". Level 3 has no next level, so canLevelUp
    /// adds nothing.
    /// </summary>
    [Theory]
    [InlineData(1, false, "攻撃 +10% | 威力 100")]
    [InlineData(1, true, "攻撃 +10% +2% | 威力 100 +15")]
    [InlineData(2, true, "攻撃 +12% | 威力 115 -5 | 押し なし 2マス")]
    [InlineData(3, true, "攻撃 +12% | 威力 110 | 押し 2マス")]
    public void Lines_tell_what_the_next_level_adds(int level, bool canLevelUp, string expected)
    {
        var detail = Make<SkillCardDetailPopupScene>("Cards/SkillCardDetailPopupScene").Object.GetBelow<SkillCardDetail>()!;
        detail.Initialize(null, new SkillCardData { skillId = 1, skillLevel = level }, null, canLevelUp, null, Skill.ValueType.None, null, disableEquip: false, isLightCard: false);
        // Texts whose own object or parent is switched off are left out, since lines keep their
        // unused parts.
        Assert.Equal(expected, string.Join(" | ", detail.detailEffects.Where(line => line.Object.Active).Select(line =>
            string.Join(' ', line.Object.GetAllBelow<Text>().Where(text => text.Object.Active && text.Object.Parent!.Active).Select(text => text.Value)))));
        Assert.Equal(level == 3, detail.Object.GetAllBelow<Image>().First(image => image.Name == "levelMax").Object.Active);
    }
}
