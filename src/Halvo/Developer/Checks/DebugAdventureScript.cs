using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Plays scripts, one or all, and reads every one that the game has to name those that are broken.</summary>
public sealed class DebugAdventureScript : DebugCheckAssetPanel
{
    const float TopSeconds = 2;

    [Layout] List<TextAsset> textAssets = [];
    [Layout] SceneObject itemRoot = null!;
    [Layout] DebugCheckAssetButtons itemTemplate = null!;
    [Layout] DebugCheckAssetButton runGameStory = null!;
    [Layout] DebugCheckAssetButton runCharacterStory = null!;
    [Layout] DebugCheckAssetButton checkAll = null!;
    [Layout] Text report = null!;

    Routine? _check;

    public override DebugType type => DebugType.AdventureScript;

    protected override void Initialize()
    {
        foreach (var file in textAssets)
        {
            var buttons = SceneObject.Instantiate(itemTemplate, itemRoot).buttons;
            buttons[0].Set(file.Text.Split('\n')[0], file, OnClickTitleButton);
            buttons[1].Set("編集", file, OnClickEditButton);
        }
        runGameStory.Set("本編をすべて再生", null, OnClickRunAllGameStory);
        runCharacterStory.Set("キャラの話をすべて再生", null, OnClickRunAllCharacterScript);
        checkAll.Set("すべての台本を検査", null, OnClickCheckAll);
    }

    /// <summary>Leads back here.</summary>
    void OnClickTitleButton(object? value)
    {
        var scenes = sceneManager;
        scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(((TextAsset)value!).Text, false,
            () => scenes.ChangeScene<DebugCheckAssetScene>(new DebugCheckAssetSceneParam(DebugType.AdventureScript, false))));
    }

    /// <summary>The texts are changed where they lie.</summary>
    static void OnClickEditButton(object? value) => _ = (TextAsset)value!;

    void OnClickRunAllGameStory(object? value) => WithStories(stories => CheckAll(0,
        [.. stories.userGameEpisodeDatas.SelectMany(static episode => episode.userScenarioDatas).Where(static row => row.scenarioData.adventureScriptId != null).Select(static row => row.scenarioData)], sceneManager));

    void OnClickRunAllCharacterScript(object? value) => WithStories(stories => CheckAll(0,
        [.. stories.userCharacterStoryDatas.SelectMany(static story => story.userEpisodeDatas).SelectMany(static episode => episode.userScenarioDatas).Where(static row => row.scenarioData.adventureScriptId != null).Select(static row => row.scenarioData)], sceneManager));

    static void WithStories(Action<UserStoryData> use) => Services.Get<UserService>().StoryInfo().OnCompleted(call =>
    {
        if (call.Success) use(new UserStoryData(call.Result!));
    });

    static void CheckAll(int currentIndex, List<IStoryMasterData> records, SceneManager scenes) => Routines.Start(Check(currentIndex, records, scenes));

    /// <summary>One after the other, each from the story top. It goes on without this panel, and ends with a script that is not there.</summary>
    static IEnumerator Check(int currentIndex, List<IStoryMasterData> records, SceneManager scenes)
    {
        if (currentIndex >= records.Count) yield break;
        StorySceneUtil.ChangeStoryTopScene(null);
        yield return new WaitSeconds(TopSeconds);
        var script = StorySceneUtil.FetchAdvScript(records[currentIndex].adventureScriptId!.Value);
        while (!script.IsCompleted || scenes.isChanging || scenes.isLoading) yield return null;
        if (script.Success) scenes.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(script.Result!, false, () => CheckAll(currentIndex + 1, records, scenes)));
    }

    void OnClickCheckAll(object? value)
    {
        _check?.Stop();
        _check = StartRoutine(new ScriptCheck(text => report.Value = text).Run());
    }
}
