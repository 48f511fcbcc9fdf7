using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;

namespace Tour.Stops.Developer;

/// <summary>The windows that set up battles; then a quest with another party, fought by the automatic player.</summary>
public sealed class DeveloperBattlesStop : Stop
{
    public override string Name => "developer-battles";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        BattleWays.SkipLessons();
        visitor.Host.Keys.Press(Key.F12);
        visitor.Wait(0.2f);
        Open(visitor, 2);
        visitor.Picture("devices");
        Open(visitor, 2);
        Open(visitor, 1);
        visitor.Picture("online");
        Open(visitor, 1);
        Open(visitor, 0);
        var battles = World.Find<DeveloperTools>()!.battles;
        var story = MasterData.gamestorymasters.First(static row => row.questId == 201);
        (battles.config.pveEpisodeIndex.value, battles.config.pveScenarioIndex.value, battles.config.level.value) = (story.gameStoryEpisodeMasterId, story.scenarioNumber, 30);
        visitor.Tap(600, 640 - 108);
        visitor.Wait(0.2f);
        visitor.Picture("quest");
        // The second entry of the first row.
        visitor.Tap(600, 640 - 158);
        Open(visitor, 3);
        visitor.Tap(170, 640 - 460);
        visitor.WaitUntil(static () => Thumb.Battle != null, "the battle", 40);
        var me = Thumb.Battle!.logic.myCharacter!;
        if (me.level != 30 || me.avatarMaster != CharacterMasterData.Get(battles.config.myCharacterMasterIds[0])?.avatarMaster) throw new TourException($"The player fights as {me.name} of level {me.level}.");
        visitor.WaitUntil(static () => Thumb.Battle is { logic: { currentTurnNumber: > 1 } logic } && logic.IsInMyOrderTime() || BattleScene.instance == null, "the second turn", 120);
        visitor.Wait(1);
        visitor.Picture("fight");
        visitor.WaitUntil(static () => BattleWays.IsOver, "the end of the battle and its result", 900);
        visitor.Wait(2);
    }

    static void Open(Visitor visitor, int place)
    {
        visitor.Tap(8 + 111 + 50, 26);
        visitor.Tap(8 + 111 + 50, 26 + 38 * (place + 1));
        visitor.Wait(0.3f);
    }
}
