using System;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Opens the tutorial's next station, whatever the player has just come from.</summary>
public static class TutorialResume
{
    const int Episode = 1;

    static SceneManager Scenes => ServiceLocator.Current.GetInstance<SceneManager>();

    static TutorialManager Guide => BaseScene.instance!.tutorialManager;

    extension(TutorialUtil)
    {
        public static void Resume()
        {
            // The title goes on from the same step.
            if (TopScene.isReturnTold) return;
            var station = TutorialStation.Of(MyUserData.Instance?.user?.tutorialProgress ?? 0);
            Debug.Log($"<color>Tutorial: {station}</color>");
            switch (station.kind)
            {
                case TutorialStation.Kind.Introduction:
                    TopScene.shouldResetBootProgress = false;
                    PlayMovie(Const.TutorialMovieFileName, station.next);
                    break;
                case TutorialStation.Kind.Download: DownloadAssetBundle(); break;
                case TutorialStation.Kind.Lesson: PlayMovie(Const.TutorialBattleMovieFileName, station.next); break;
                case TutorialStation.Kind.Story: GoToStory(station.scenario, station.next); break;
                case TutorialStation.Kind.Battle: GoToBattle(station.scenario); break;
                case TutorialStation.Kind.Milestone: Celebrate(station.next); break;
                case TutorialStation.Kind.Union:
                    GoToUnionDescriptionStory(MasterData.Constant.TUTORIAL_UNION_SCRIPT_MASTER_HEAD_ID + MyUserData.Instance!.user.factionId, station.next);
                    break;
                default: ResumeController.Resume(fromBattle: false); break;
            }
        }

        /// <summary>Stores a step, celebrates it if it is a milestone, and goes on.</summary>
        public static void GoOnAfter(int step) => TutorialUtil.Clear(step).OnCompleted(_ =>
        {
            if (!TopScene.isReturnTold) Guide.progressWindow.Show(step).OnCompleted(_ => Resume());
        });
    }

    static void PlayMovie(string fileName, int next)
    {
        Debug.Log("<color>Play Movie</color>");
        BaseScene.StopAllSound();
        TutorialStage.Open<MovieScene>(new MovieScene.Param(Const.TutorialMovieFilePath, fileName, () => TutorialUtil.GoOnAfter(next)));
    }

    static void DownloadAssetBundle()
    {
        if (Scenes.GetActiveScene<TopScene>() is { } title && Scenes.currentMainScene == typeof(TopScene)) title.BeginDownload();
        else Scenes.ChangeScene<TopScene>(new TopScene.Param(TopScene.Param.Phase.Assetbundle));
    }

    static void GoToBattle(int scenario)
    {
        if (Find(scenario) is { } story) TutorialStage.WhenStill(() => StorySceneUtil.StartPveWithoutAdvForTutorial(story));
    }

    static void GoToStory(int scenario, int next)
    {
        if (Find(scenario) is not { adventureScriptId: { } scriptId } story) return;
        Debug.Log($"<color>PLAY ADOVENTURE {Episode}-{scenario} </color>");
        TutorialStory.Read(scriptId, () =>
        {
            if (story.type != Story.Type.Adv) TutorialUtil.Clear(next).OnCompleted(static _ => TutorialUtil.Resume());
            else Complete(story, next);
        }, OnServiceFailed);
    }

    static void Complete(GameStoryMasterData story, int next)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var call = Services.Get<StoryService>().CompleteAdv(story.id, null, null, null);
        call.OnCompleted(_ =>
        {
            wait.Dispose();
            if (call.Success) Scenes.AddScene<StoryAdventureResultWindow>(null, new StoryAdventureResultWindowParam(story, call.Result!, next));
            else OnServiceFailed(call.Exception);
        });
    }

    static void GoToUnionDescriptionStory(int scriptId, int next)
    {
        Debug.Log($"<color>PLAY ADOVENTURE {scriptId} </color>");
        TutorialStory.Read(scriptId, () => TutorialUtil.Clear(next).OnCompleted(static _ => Scenes.ChangeScene<FactionTopScene>()), OnServiceFailed);
    }

    static void Celebrate(int next)
    {
        if (Scenes.GetActiveScene<TutorialLoadingScene>() is { } loading) loading.ResetNextTutorial(next);
        else Scenes.ChangeScene<TutorialLoadingScene>(next);
    }

    static GameStoryMasterData? Find(int scenario)
    {
        if (GameStoryMasterData.GetByNumber(Episode, scenario) is { } story) return story;
        Debug.LogError($"{Episode}-{scenario}のストーリーが見つからなかった");
        TopScene.ReturnToTopSceneSafe();
        return null;
    }

    static void OnServiceFailed(Exception? _) => TopScene.ReturnToTopSceneUnlessTold();
}
