using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>The trial of skills on their small stage.</summary>
public sealed class SkillPreviewTests : SkillTest
{
    readonly List<SkillUnitBase.SkillEndReason> ends = [];
    readonly SkillPreviewController preview;

    public SkillPreviewTests()
    {
        preview = SceneObject.Instantiate(Layouts.Get("Battle/Skills/SkillPreviewController")!).Get<SkillPreviewController>()!;
        preview.onComplete += ends.Add;
        // Nobody is there yet, but nobody waits in vain.
        preview.Play(MasterData.skills[0], null);
        Frames(2);
        Assert.Equal([SkillUnitBase.SkillEndReason.Completed], ends);
        var making = preview.Initialize();
        Wait(() => making.IsCompleted);
        Assert.True(preview.Initialize().IsCompleted);
    }

    static IEnumerable<HalvoAvatarController> Figures => World.FindAll<HalvoAvatarController>();

    static int EffectsInUse => World.FindAll<BattleEffectBase>().Count(effect => effect.Object.ActiveInHierarchy);

    [Fact]
    public void EverySkillPlaysToItsEnd()
    {
        var strong = new SkillCardData { skillValueType = Skill.ValueType.Power, skillValue = 500 };
        foreach (var (i, skill) in MasterData.skills.Index())
        {
            ends.Clear();
            preview.Play(skill, i % 2 == 0 ? strong : null);
            Assert.True(EndsWithin(20, () => !preview.isPlaying), $"{skill.name} does not end");
            Assert.Equal([SkillUnitBase.SkillEndReason.Completed], ends);
            Assert.All(Figures, figure => Assert.Equal((Vector3.One, Color.White, false), (Vector3.Abs(figure.Placement.LocalScale), figure.avatarColor, figure.isPlayingSkill)));
            Assert.True(EndsWithin(5, () => EffectsInUse == 0), $"{skill.name} leaves {World.FindAll<BattleEffectBase>().FirstOrDefault(effect => effect.Object.ActiveInHierarchy)?.effectName} behind");
        }
    }
}
