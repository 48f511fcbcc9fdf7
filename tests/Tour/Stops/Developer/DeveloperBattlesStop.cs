using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;

namespace Tour.Stops.Developer;

/// <summary>The windows that set up battles; then a quest with another party, fought by the automatic player.</summary>
public sealed class DeveloperBattlesStop : Stop
{
    public override string Name => "developer-battles";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        BattleWays.SkipLessons();
        foreach (var (label, name) in new[] { ("6台テスト", "devices"), ("対戦", "online") })
        {
            visitor.TapControl("バトル", label);
            visitor.Wait(0.2f);
            visitor.Picture(name);
            visitor.TapControl("バトル", label);
        }
        var config = World.Find<DeveloperTools>()!.battles.config;
        visitor.TapControl("バトル", "クエスト");
        visitor.TapControl("Event Story", config.eventMasterData[0].name);
        // The story that is chosen last holds, and only its list shows a choice.
        visitor.TapControl("Character Story", config.characterNameTable[2]);
        visitor.Wait(0.1f);
        if (config is not { pveStoryType.value: DebugBattleStartConfig.StoryType.CharacterStory, storyEvent.value: null } || config.storyCharacter.value != config.characterMasterIdTable[2]
            || DeveloperVisit.Find(World.Find<DeveloperOverlay>()!.manager.root, "Event Story") == null) throw new TourException("The character's story has not been chosen.");
        visitor.TapControl("Game Story");

        var story = MasterData.gamestorymasters.First(static row => row.questId == 201);
        (config.pveEpisodeIndex.value, config.pveScenarioIndex.value, config.level.value) = (story.gameStoryEpisodeMasterId, story.scenarioNumber, 30);
        visitor.Tap(600, 640 - 108);
        visitor.Wait(0.2f);
        visitor.Picture("quest");
        visitor.TapControl(config.characterNameTable[1], "バトル", "自動操縦", "Start");
        visitor.WaitUntil(static () => Thumb.Battle != null, "the battle", 40);
        var me = Thumb.Battle!.logic.myCharacter!;
        if (me.level != 30 || me.avatarMaster != CharacterMasterData.Get(config.characterMasterIdTable[1])?.avatarMaster) throw new TourException($"The player fights as {me.name} of level {me.level}.");
        visitor.WaitUntil(static () => Thumb.Battle is { logic: { currentTurnNumber: > 1 } logic } && logic.IsInMyOrderTime() || BattleScene.instance == null, "the second turn", 120);
        visitor.Wait(1);
        visitor.Picture("fight");
        visitor.WaitUntil(static () => BattleWays.IsOver, "the end of the battle and its result", 900);
        visitor.Wait(2);
    }
}
