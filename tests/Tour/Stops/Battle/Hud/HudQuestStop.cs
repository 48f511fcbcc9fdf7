using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Tour.Stops.Battle.Hud;

using Battle = Halvo.Models.Data.Battle;

/// <summary>The same in a quest: waves, a boss, loot, and the menu that stops it all.</summary>
public sealed class HudQuestStop : SampleStop
{
    public override string Name => "hud-quest";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Pve, HudStop.Friends(),
            Foes(Foe(1, 901001, 5, 2, 410, 500), Foe(2, 901002, 7, 3, 30, 600), Foe(3, 910000303, 6, 1, 5210, 9000, isBoss: true))));
        var opening = SceneObject.Instantiate<BattleStartMessage>(Layouts.Get("Battle/Hud/StartMessage")!, battle.Window.overlay.safeAreaCanvasTransform.Object);
        opening.Setup();
        foreach (var (name, frames) in new[] { ("opening-1", 16), ("opening-2", 22), ("opening-3", 7) })
        {
            battle.Run(frames * Const.spf, () => opening.UpdatePerFrame(Const.spf));
            visitor.Picture(name);
        }
        opening.Object.Destroy();
        visitor.Picture("turn");
        var players = battle.Master.playerController.players.ToList();
        foreach (var foe in players.Where(player => !battle.Logic.IsAlly(player.character)))
        {
            battle.Window.OnWillKnockOut(foe.character);
            battle.Window.OnDidKnockOut(foe);
            battle.Run(0.25f);
        }
        visitor.Picture("loot");
        battle.Run(2);
        visitor.Picture("gained");
        var menu = SceneObject.Instantiate<BattlePauseMenu>(Layouts.Get("Battle/Hud/PauseMenu")!, battle.Window.overlay.safeAreaCanvasTransform.Object);
        var story = GameStoryMasterData.FindByQuestId(battle.Logic.questId)!;
        menu.Setup(() => { }, battle, new ChallengeInfoResponse { challengeInfo = [new ChallengeInfoData { gameStoryMasterId = story.id, isFirstChallengeCleared = true }] });
        menu.Open(1240, 6, 2, 1, 3);
        battle.Run(0.3f);
    }
}
