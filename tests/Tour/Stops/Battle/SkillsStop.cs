using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>One skill of every kind, as it is tried out on the small stage.</summary>
public sealed class SkillsStop : SampleStop
{
    static readonly Area part = new(0, 90, 560, 400);

    public override string Name => "skills";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var ground = new SceneObject("Eye").Add<Camera>();
        ground.ClearColor = Color.Parse("#3C1F86");
        var preview = visitor.Show("Battle/Skills/SkillPreviewController").Get<SkillPreviewController>()!;
        var making = preview.Initialize();
        visitor.WaitUntil(() => making.IsCompleted, "the figures");
        foreach (var skill in MasterData.skills.DistinctBy(skill => skill.motionPatternData!.motionPattern)) Film(visitor, preview, skill);
    }

    static void Film(Visitor visitor, SkillPreviewController preview, SkillData skill)
    {
        preview.Play(skill, new SkillCardData { skillValueType = Skill.ValueType.Power, skillValue = 160 });
        visitor.Sheet($"{skill.motionPatternData!.motionPattern}", 6, Enumerable.Range(0, 36), _ => visitor.Wait(0.1f), part);
        visitor.WaitUntil(() => !preview.isPlaying, $"{skill.name} ends", 20);
    }
}
