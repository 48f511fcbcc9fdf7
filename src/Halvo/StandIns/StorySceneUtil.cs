using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public static class StorySceneUtil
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

    /// <summary>The player wants no adventures today. Another day's wish is forgotten.</summary>
    public static bool IsSkipAdv()
    {
        if (!Preferences.Has(PlayerPrefsKey.ADV_SKIP_DATE)) return false;
        if (long.TryParse(Preferences.GetText(PlayerPrefsKey.ADV_SKIP_DATE, ""), CultureInfo.InvariantCulture, out var day) && DateTime.FromBinary(day).Date == DateTimeUtil.Now.Date) return true;
        Preferences.Delete(PlayerPrefsKey.ADV_SKIP_DATE);
        Preferences.Save();
        return false;
    }

    /// <summary>The scenario that a quest belongs to.</summary>
    public static IStoryMasterData? FindStoryByQuestId(int questId)
    {
        FindStoryByQuestId(out var game, out var character, out var events, out var faction, questId);
        return (IStoryMasterData?)game ?? (IStoryMasterData?)character ?? (IStoryMasterData?)events ?? faction;
    }

    /// <summary>At most one of them is found.</summary>
    public static void FindStoryByQuestId(out GameStoryMasterData? game, out CharacterStoryMasterData? character, out EventStoryMasterData? events, out FactionStoryMasterData? faction, int questId)
    {
        game = GameStoryMasterData.FindByQuestId(questId);
        character = game == null ? CharacterStoryMasterData.FindByQuestId(questId) : null;
        events = game == null && character == null ? EventStoryMasterData.FindByQuestId(questId) : null;
        faction = game == null && character == null && events == null ? FactionStoryMasterData.FindByQuestId(questId) : null;
    }
}
