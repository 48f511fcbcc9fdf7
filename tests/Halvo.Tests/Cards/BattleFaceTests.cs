/*
 * Drives the face of a battle card through changes of its value and checks the digits, colours and
 * fades that result. The constructor fills the tables with one skill and lays the face out at 100;
 * xUnit makes a new instance for each case, so no test sees another's changes. A test then calls
 * UpdateSkillValue or sets a runner, lets frames pass and reads the digits back through State or
 * Digits. The colours of effects are checked on a static method, without frames.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Cards;

public sealed class BattleFaceTests : WidgetTest
{
    readonly SkillCardRenderTextureItemNew face;
    readonly SkillData skill = new() { id = 1, name = "技", rarity = 4, usableType = Skill.UsableType.Common, consumeAp = 2, effectTypes = [Skill.EffectType.Attack], cardAnimationType = Skill.CardAnimationType.Halo };

    public BattleFaceTests()
    {
        // The rows must be in the tables before the face is laid out, since Card names its skill
        // only by id.
        new List<SkillData> { skill }.CreateTable();
        new List<SkillEffectMasterData> { new() { id = 1, skillId = 1, skillLevel = 1, skillEffectForDisplayList = [] } }.CreateTable();
        SkillData.MakeSkillEffectMasterDataTable();
        face = Make<SkillCardRenderTextureItemNew>("Cards/BattleCardFace");
        face.UpdateLayout(Card(100, 100));
    }

    /// <summary>
    /// The first number is the card's own value, the second what effects make of it: Card(100, 120)
    /// is shown as "120 20", Card(100, 80) as "80 20", the difference without a sign.
    /// </summary>
    static BattleCharacterSkillData Card(int value, int effected) => new() { skillId = 1, skillValueType = Skill.ValueType.Power, skillValue = value, effectedSkillValue = effected };

    /// <summary>
    /// Finds inactive digits too, which the checks for a hidden "valueAnimation" rely on; a name
    /// that is missing throws.
    /// </summary>
    HalvoDigitController Digits(string name) => face.Object.GetAllBelow<HalvoDigitController>().First(digits => digits.Name == name);

    /// <summary>The value, and its difference to that of the card itself while there is one.</summary>
    string State => $"{Digits("valueMain").number}{(Digits("calcValue").Object.ActiveInHierarchy ? $" {Digits("calcValue").number}" : "")}";

    [Fact]
    public void A_value_that_changes_settles_with_the_colour_asked_for_last()
    {
        Assert.Equal("100", State);
        face.UpdateSkillValue(Card(100, 120), withAnimation: true);
        Frames(5);
        Assert.True(Digits("valueAnimation").Object.Active);
        // Both colours arrive while the animation runs. The main digits stay white until it is
        // over and then take the second, not the first.
        face.color = new Color(0.3f, 0.3f, 0.3f);
        face.color = new Color(0.5f, 0.5f, 0.5f);
        Assert.Equal(Color.White, Digits("valueMain").color);
        Wait(() => !Digits("valueAnimation").Object.Active, 3);
        Assert.Equal(("120 20", new Color(0.5f, 0.5f, 0.5f)), (State, Digits("valueMain").color));

        // What is shown already is not shown again.
        face.UpdateSkillValue(Card(100, 120), withAnimation: true);
        Assert.False(Digits("valueAnimation").Object.Active);
        // A card that is put away in the middle of it comes back whole.
        face.UpdateSkillValue(Card(100, 80), withAnimation: true);
        // Two frames leave the animation unfinished when the face is switched off.
        Frames(2);
        face.Object.Active = false;
        face.Object.Active = true;
        Frames(1);
        Assert.Equal(("80 20", false), (State, Digits("valueAnimation").Object.Active));
        // An animation that was broken off must not leave a digit's image switched off.
        Assert.All(Digits("valueMain").digitObjects.Where(digit => digit.Object.Active), digit => Assert.True(digit.digitImage!.Enabled));
    }

    [Fact]
    public void A_value_that_changes_back_at_once_stays_so()
    {
        face.UpdateSkillValue(Card(100, 120), withAnimation: true);
        Frames(5);
        // Comes while the change to 120 is still running. Were that one to finish regardless,
        // State would end as "120 20".
        face.UpdateSkillValue(Card(100, 100), withAnimation: true);
        Frames(60);
        Assert.Equal("100", State);
    }

    [Fact]
    public void Value_and_difference_take_turns()
    {
        // A difference is needed here, or there would be nothing for the value to take turns with.
        face.UpdateSkillValue(Card(100, 120), withAnimation: false);
        var runner = new SkillCardRenderTextureItemNew.Runner(2, 1);
        face.SetRunner(runner);
        string Seen()
        {
            Frames(1);
            return string.Join(' ', new[] { "valueMain", "calcValue" }.Select(name => $"{Digits(name).Object.GetAbove<CanvasGroup>()!.Alpha:0.0}"));
        }
        // Time is handed to the runner directly, so the expected alphas don't hang on the length
        // of a frame; the frame in Seen lets the face take them over.
        runner.UpdatePerFrame(0.1f);
        Assert.Equal("0.5 0.0", Seen());
        runner.UpdatePerFrame(0.9f);
        Assert.Equal("1.0 0.0", Seen());
        runner.UpdatePerFrame(1.05f);
        Assert.Equal(0, runner.current);
        runner.UpdatePerFrame(0.95f);
        Assert.Equal("0.0 0.5", Seen());
    }

    /// <summary>
    /// Both arguments count: Attack is yellow for Aura but white for Halo, while Move and StopMove
    /// give black in these cases.
    /// </summary>
    [Theory]
    [InlineData(Skill.CardAnimationType.Aura, Skill.EffectType.Attack, "#FFE400")]
    [InlineData(Skill.CardAnimationType.Fire, Skill.EffectType.HealHp, "#80FF00")]
    [InlineData(Skill.CardAnimationType.Fire, Skill.EffectType.Move, "#000000")]
    [InlineData(Skill.CardAnimationType.Halo, Skill.EffectType.Attack, "#FFFFFF")]
    [InlineData(Skill.CardAnimationType.Halo, Skill.EffectType.StopMove, "#000000")]
    public void Effects_tell_help_from_harm(Skill.CardAnimationType type, Skill.EffectType effect, string expected) =>
        Assert.Equal(Color.Parse(expected), SkillCardRenderTextureItemNew.GetEffectColor(type, [effect]));
}
