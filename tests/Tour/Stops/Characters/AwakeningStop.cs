using System.Linq;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;

namespace Tour.Stops.Characters;

/// <summary>A hero awakens by taps alone, and the step behind it can be sewn on. The first attempt is refused.</summary>
public sealed class AwakeningStop : Stop
{
    public override string Name => "growth-awakening";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToCharacters("Gear", () =>
        {
            foreach (var soul in MasterData.souls) server.Give(new Prize(Product.Type.Soul, soul.id, 900));
            server.AllowAwakening(1);
            var reload = Services.Get<UserService>().Userinfo();
            visitor.WaitUntil(() => reload.IsCompleted, "the souls");
        });
        var hero = MyUserData.Instance!.characters[0].id;
        visitor.Tap("EnhanceButton");
        var map = visitor.Await<GrowthTreeMap>();
        visitor.Wait(0.1f);
        visitor.WaitUntil(() => map.currentNodeList.Count > 0 && Visitor.IsReady("AutoLevelUpButton"), "the map");
        var step = map.currentNodeList.First(static node => node.param.data.requiredLimitBreakLevel == 1).param;
        server.Next("character/growth/limit_break", Trick.Error, 1101);
        Awaken();
        visitor.CloseMessage();
        if (Level() != 0) throw new TourException("a refused awakening must change nothing");

        if (!Visitor.IsReady("LimitBreakButton")) visitor.Tap(map.Find(step)!.Object);
        visitor.Wait(0.5f);
        visitor.Tap("LimitBreakButton");
        visitor.Wait(2.4f);
        visitor.Picture("star");
        visitor.WaitUntil(() => global::Engine.World.Find<GrowthTreeParticleEffect>() != null, "the locks");
        visitor.Strip("locks", 5, 0.12f, new global::Engine.Area(300, 60, 700, 500));
        visitor.WaitUntil(() => Level() == 1 && Visitor.IsReady("AutoLevelUpButton"), "the awakening");

        visitor.Tap(map.Find(step)!.Object);
        visitor.Wait(1);
        visitor.Tap("UnlockSkillButton");
        visitor.WaitUntil(() => step.isUnlocked && Visitor.IsReady("AutoLevelUpButton"), "the step behind it");
        visitor.Wait(1);

        int Level() => MyUserData.Instance!.characters.First(one => one.id == hero).limitBreakLevel;

        void Awaken()
        {
            visitor.Tap(map.Find(step)!.Object);
            visitor.Wait(0.5f);
            visitor.Picture("offer");
            visitor.Tap("LimitBreakButton");
        }
    }
}
