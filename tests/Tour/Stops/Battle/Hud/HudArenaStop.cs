namespace Tour.Stops.Battle.Hud;

using Battle = Halvo.Models.Data.Battle;

/// <summary>In the arena nobody counts points and rivals have no names. Arrows tell who stands outside the picture.</summary>
public sealed class HudArenaStop : SampleStop
{
    public override string Name => "hud-arena";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Gvg, HudStop.Friends(), HudStop.Rivals(), arena: true));
        visitor.Picture("turn");
        (battle.Logic.friendTeam!.knockOutCount, battle.Logic.friendTeam.score, battle.Logic.enemyTeam!.knockOutCount, battle.Logic.enemyTeam.score) = (1, 674, 1, 1032);
        battle.Master.AddSkillMessage(Halvo.BattleDecision.Foretell(battle.Logic.friendTeam, battle.Logic.enemyTeam, isLastTurn: false));
        battle.Run(1);
        visitor.Picture("standing");
        battle.Master.stageScene.cameraController.MoveX(4);
        battle.Run(1);
    }
}
