using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Plays scenarios of all kinds: the party, the adventure, the battle, and the way back to the menus.</summary>
public static partial class StorySceneUtil
{
    static readonly int[] tutorialParty = [11001, 23001, 32001];

    static SceneManager Scenes => Managers.Get<SceneManager>();

    public static void StartGameStorySceanrio(GameStoryMasterData story, bool shouldSkipAdv, bool shouldSkipPve, bool isCleared, bool skipCharacterSelectPopup) =>
        Start(story, shouldSkipAdv, shouldSkipPve, isCleared, skipCharacterSelectPopup);

    public static void StartCharacterStoryScenario(CharacterStoryMasterData story, bool shouldSkipAdv, bool shouldSkipPve, bool isCleared, bool skipCharacterSelectPopup) =>
        Start(story, shouldSkipAdv, shouldSkipPve, isCleared, skipCharacterSelectPopup);

    public static void StartEventStorySceanrio(EventStoryMasterData story, bool shouldSkipAdv, bool shouldSkipPve, bool isCleared, bool skipCharacterSelectPopup) =>
        Start(story, shouldSkipAdv, shouldSkipPve, isCleared, skipCharacterSelectPopup);

    /// <summary>These are only read.</summary>
    public static void StartFactionStoryScenario(FactionStoryMasterData story) => StartAdv(story);

    /// <summary>The tutorial's battles bring their own party.</summary>
    public static void StartPveWithoutAdvForTutorial(GameStoryMasterData story)
    {
        UpdatePlayedStory(story);
        EnterBattle(story, []);
    }

    /// <summary>The player wants no adventures today. Another day's wish is forgotten.</summary>
    public static bool IsSkipAdv()
    {
        if (!Preferences.Has(PlayerPrefsKey.ADV_SKIP_DATE)) return false;
        if (ReadSkipDay() == DateTimeUtil.Now.Date) return true;
        Preferences.Delete(PlayerPrefsKey.ADV_SKIP_DATE);
        Preferences.Save();
        return false;
    }

    /// <summary>Null if there is none or it cannot be read.</summary>
    public static DateTime? ReadSkipDay() => DateTimeUtil.ReadBinary(Preferences.GetText(PlayerPrefsKey.ADV_SKIP_DATE))?.Date;

    public static Operation<string> FetchAdvScript(int scriptId) =>
        Services.Get<AdventureService>().ScriptInfo(scriptId).Select(static (Operation<ScriptInfoResponse> call) => call.Result!.adventureScriptInfo.script);

    static void Start(IStoryMasterData story, bool shouldSkipAdv, bool shouldSkipPve, bool isCleared, bool skipCharacterSelectPopup)
    {
        var isSkippedToday = IsSkipAdv();
        switch (story.type)
        {
            case Story.Type.Adv: StartAdv(story); break;
            case Story.Type.Pve: StartPve(story, shouldSkipAdv || isCleared && isSkippedToday, shouldSkipPve, skipCharacterSelectPopup); break;
            default: throw new ArgumentException("undefined story type.");
        }
    }

    public static void StartAdv(IStoryMasterData story)
    {
        if (story.adventureScriptId is { } scriptId) Read(scriptId, script =>
        {
            UpdatePlayedStory(story);
            Scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(script, story.IsTutorial(), () => OnCompleteAdv(story)));
        });
        else Debug.LogError("AdventureScriptMasterId is not allowed null.");
    }

    /// <summary>The first evening has a party of its own. Only its third scenario lets the player choose.</summary>
    public static void StartPve(IStoryMasterData story, bool shouldSkipAdv, bool shouldSkipPve, bool skipCharacterSelectPopup)
    {
        if (shouldSkipPve || story is GameStoryMasterData { gameStoryEpisodeMasterData.isTutorial: true } and not { scenarioNumber: 3 })
        {
            var party = MyUserData.Instance!.characters.Where(static character => tutorialParty.Contains(character.characterMasterId)).Select(static character => character.id).ToList();
            Debug.Assert(party.Count == tutorialParty.Length, "CharacterMasterId: 11001, 23001, 32001のキャラがユーザーに振り込まれていません");
            StartPveWithCharacters(story, party, shouldSkipAdv);
        }
        else if (skipCharacterSelectPopup) StartPveWithCharacters(story, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.Pve), shouldSkipAdv);
        else StoryParty.Choose(party => StartPveWithCharacters(story, party, shouldSkipAdv));
    }

    /// <summary>The scenario counts as begun as soon as the party is known.</summary>
    public static void StartPveWithCharacters(IStoryMasterData story, List<long> party, bool shouldSkipAdv)
    {
        UpdatePlayedStory(story);
        if (shouldSkipAdv || story.adventureScriptId is not { } scriptId) EnterBattle(story, party);
        else Read(scriptId, script => Scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(script, story.IsTutorial(), () => EnterBattle(story, party))));
    }

    static void EnterBattle(IStoryMasterData story, List<long> party) => Scenes.ChangeScene<BattleScene>(new BattleScene.SceneParam(story.questId!.Value, party));

    /// <summary>Touches are kept away until the next screen is there. Without a script everything stays as it is.</summary>
    static void Read(int scriptId, Action<string> open)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        FetchAdvScript(scriptId).OnCompleted((Operation<string> call) =>
        {
            if (call.Success)
            {
                Scenes.AddOnFinishChangeScene(End);
                open(call.Result!);
            }
            if (!Scenes.isChanging) End();
        });

        void End()
        {
            Scenes.RemoveOnFinishChangeScene(End);
            wait.Dispose();
        }
    }

    public static void UpdatePlayedStory(IStoryMasterData story)
    {
        var state = StoryState.Obtain();
        switch (story)
        {
            case GameStoryMasterData game: state.UpdateLatestGameStoryMasterId(game); break;
            case CharacterStoryMasterData character: state.UpdatePlayedCharacterStory(character.characterStoryEpisodeMasterData!.characterMasterId, character.id); break;
            case EventStoryMasterData happening: state.UpdateLatestEventStoryMasterId(happening); break;
            case FactionStoryMasterData: break;
            default: throw new ArgumentException("Undefined Data Type.");
        }
    }

    public static void OnCompleteAdv(IStoryMasterData story)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<StoryService>().CompleteAdv((story as GameStoryMasterData)?.id, (story as CharacterStoryMasterData)?.id, (story as EventStoryMasterData)?.id, (story as FactionStoryMasterData)?.id)
            .OnCompleted((Operation<CompleteAdvResponse> call) =>
            {
                wait.Dispose();
                if (call.Success) Scenes.AddScene<StoryAdventureResultWindow>(null, new StoryAdventureResultWindowParam(story, call.Result!, 0));
                else if (story is EventStoryMasterData happening && ErrorData.GetFromException(call.Exception)?.id == (int)ErrorData.ErrorId.EventOutOfDate) ChangeSceneAfterEventStoryFinished(happening, false, false);
                else AskAgain(call, "読み終えたことを記録できませんでした。\nもう一度ためしますか？", () => OnCompleteAdv(story));
            });
    }
}
