using System.Linq;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;

namespace Tour.Stops.Characters;

/// <summary>A character grows: one step with all before it, as far as the souls reach, and through an awakening.</summary>
public sealed class GrowthStop : Stop
{
    public override string Name => "growth";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters("Gear", () =>
        {
            foreach (var soul in MasterData.souls) visitor.Game!.Server!.Developer.Give(new Prize(Product.Type.Soul, soul.id, 900));
            var reload = Services.Get<UserService>().Userinfo();
            visitor.WaitUntil(() => reload.IsCompleted, "the souls");
        });
        visitor.Tap("EnhanceButton");
        var map = visitor.Await<GrowthTreeMap>();
        visitor.WaitUntil(() => map.currentNodeList.Count > 0 && Visitor.IsReady("AutoLevelUpButton"), "the map");
        visitor.WaitForLoading();
        visitor.Wait(1);
        visitor.Picture("whole");

        var far = map.currentNodeList.Where(static node => node.param.LockedChain.Count() == 2 && node.param.LockedChain.All(static step => step.data.requiredLimitBreakLevel == 0)).First(static node => node.param.data.growthType != GrowthTree.GrowthType.Skill);
        visitor.Tap(far.Object);
        visitor.Wait(1);
        visitor.Picture("node");
        var steps = far.param.LockedChain.ToList();
        var level = MyUserData.Instance!.characters[0].level;
        visitor.Tap("UnlockButton");
        visitor.WaitUntil(() => steps[^1].isUnlocked, "the first thread");
        visitor.Wait(0.3f);
        visitor.Picture("sewing");
        visitor.WaitUntil(() => steps.TrueForAll(static step => step.isUnlocked) && Visitor.IsReady("AutoLevelUpButton"), "all threads");
        if (MyUserData.Instance!.characters[0].level != level + steps.Count) throw new TourException("the level has not risen by the steps");
        visitor.Wait(1);
        visitor.Picture("sewn");

        visitor.Tap("AutoLevelUpButton");
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
        visitor.Picture("proposal");
        visitor.Tap("LevelUpOkButton");
        visitor.WaitUntil(() => !Visitor.IsReady("LevelUpOkButton") && (Visitor.IsReady("AutoLevelUpButton") || Visitor.IsReady("AutoLimitBreakButton")), "the proposal is carried out");
        visitor.Wait(1);
        visitor.Picture("flower");

        var skill = map.currentNodeList.First(static node => node.param.data is { growthType: GrowthTree.GrowthType.Skill, requiredLimitBreakLevel: 0 });
        visitor.Tap(skill.Object);
        visitor.WaitForLoading();
        visitor.Picture("skill");
        visitor.Tap("CloseSlip");
        visitor.Wait(0.6f);
        visitor.Tap(map.currentNodeList.First(static node => node.param.data.requiredLimitBreakLevel == 1).Object);
        visitor.WaitForLoading();
        visitor.Picture("awakening");
        visitor.Tap("CloseSlip");
        visitor.Wait(0.6f);
        global::Engine.World.Find<SideBarCharaAbilityView>()!.PlayLimitBreak(0, 1, null);
        visitor.Wait(2.4f);
        visitor.Picture("star");
        visitor.Wait(3);
    }
}
