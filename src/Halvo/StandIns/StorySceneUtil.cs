using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

public static partial class StorySceneUtil
{
    public static void ChangeSceneAfterStoryFinished(int questId, bool isCleared, bool isFirstTimeCleared) => Scenes.ChangeScene<StoryTopScene>();

    public static void StartGameStorySceanrio(GameStoryMasterData story, bool isSkipAdv, bool isSkipBattle, bool isCleared, bool isSkipCharacterSelect) => StartQuest(story.questId);

    public static void StartCharacterStoryScenario(CharacterStoryMasterData story, bool isSkipAdv, bool isSkipBattle, bool isCleared, bool isSkipCharacterSelect) => StartQuest(story.questId);

    public static void StartEventStorySceanrio(EventStoryMasterData story, bool isSkipAdv, bool isSkipBattle, bool isCleared, bool isSkipCharacterSelect) => StartQuest(story.questId);

    public static void StartPveWithoutAdvForTutorial(GameStoryMasterData story) => StartQuest(story.questId);

    static SceneManager Scenes => ServiceLocator.Current.GetInstance<SceneManager>();

    static void StartQuest(int? questId)
    {
        if (questId is > 0 and var quest) Scenes.ChangeScene<BattleScene>(new BattleScene.SceneParam(quest, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse)));
        else Scenes.ChangeScene<StoryTopScene>();
    }
}
