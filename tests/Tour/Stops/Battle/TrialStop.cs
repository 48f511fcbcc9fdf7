using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>Skills on the small stage where they are tried out, with what they throw, some moments after the first blow.</summary>
public sealed class TrialStop : SampleStop
{
    static readonly Area part = new(0, 100, 680, 560);

    static readonly (int Skill, float Seconds)[] moments =
    [
        (1001, 0.2f), (1003, 0.1f), (2006, 0.1f), (4002, 0.15f), (4005, 0.15f),
        (4007, 0.12f), (4008, 0.12f), (5001, 0.25f), (5003, 0.06f), (24004, 0.27f),
        (33001, 0.1f), (33002, 0.1f), (34001, 0.27f), (35004, 0.08f), (35005, 0.27f),
        (44003, 0.15f), (45002, 0.27f), (35101, 0.1f), (2004, 1.1f), (2010, 0.1f),
    ];

    public override string Name => "trial";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var preview = SceneObject.Instantiate(Layouts.Get("Battle/Skills/SkillPreviewController")!).Get<SkillPreviewController>()!;
        var making = preview.Initialize();
        visitor.WaitUntil(() => making.IsCompleted, "the figures");
        visitor.Sheet("", 5, moments, moment =>
        {
            var isStruck = false;
            preview.Play(SkillData.Get(moment.Skill)!, new() { skillValueType = Skill.ValueType.Power, skillValue = 200 });
            foreach (var figure in World.FindAll<HalvoAvatarController>().Where(figure => figure.isPlayingSkill))
                figure.avatar!.skeletonAnimation!.State!.EventPassed += (_, passed) => isStruck |= passed.Name == "impact";
            visitor.WaitUntil(() => isStruck, "the blow");
            visitor.Wait(moment.Seconds);
        }, part);
    }
}
