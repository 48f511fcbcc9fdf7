using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>All that stands and moves on the board of a battle, driven by a script.</summary>
public sealed class StageStop : SampleStop
{
    public override string Name => "stage";

    public override void Run(Visitor visitor)
    {
        using var shared = new Stage();
        Cameras(visitor);
        Mirrored(visitor);
        Ranges(visitor, isMirrored: false);
        Ranges(visitor, isMirrored: true);
    }

    static void Cameras(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic());
        var camera = battle.stageScene.cameraController;
        visitor.Sheet("framing", 2, ["nearby", "one", "two", "all"], what =>
        {
            switch (what)
            {
                case "one": camera.Focus(battle[RehearsalLogic.Me].character); break;
                case "two": camera.Focus([battle[2].character, battle[5].character]); break;
                case "all": camera.Focus(battle.logic.GetActiveCharacters()); break;
            }
            visitor.Wait(1.5f);
        });
    }

    static void Mirrored(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(stageId: 3, backgroundId: 101, isOnline: true, isMirrored: true));
        battle.stageScene.cameraController.Focus(battle.logic.GetActiveCharacters());
        visitor.Wait(1);
        visitor.Picture("arena");
    }

    /// <summary>Where somebody can go, where a skill can be aimed and what it hits, and what two enemies threaten.</summary>
    static void Ranges(Visitor visitor, bool isMirrored)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(isOnline: isMirrored, isMirrored: isMirrored));
        var view = battle.stageScene.CreateRangeViewController(battle);
        battle.Windows.Add(view);
        var (logic, me) = (battle.logic, battle.logic.myCharacter!);
        battle.stageScene.cameraController.Focus(logic.GetActiveCharacters());
        visitor.Sheet(isMirrored ? "ranges-mirrored" : "ranges", 2, ["move", "preview", "skill", "threat"], what =>
        {
            view.Hide(restoreCamera: false);
            switch (what)
            {
                case "move":
                    view.ShowMove(me.position, true, WalkingRange.Find(logic, me, MovingRangeData.Get(1)!), BattleRangeView.ShowType.Appear, null);
                    break;
                case "preview":
                    view.ShowSkillPreview(me.position, me.orderSequence, SkillData.Get(2005), logic);
                    break;
                case "skill":
                    view.ShowSkillAction(me, null, SkillData.Get(2005), logic, null);
                    break;
                case "threat":
                    view.ShowAttackWarning(battle[4].character, SkillData.Get(1001), isMyOrder: false);
                    view.ShowAttackWarning(battle[6].character, SkillData.Get(3006), isMyOrder: true);
                    break;
            }
            visitor.Wait(0.8f);
        });
        view.Dispose();
    }
}
