using System;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Opens the tutorial's next station, whatever the player has just come from.</summary>
public static class TutorialResume
{
    const int Episode = 1;

    static SceneManager Scenes => Managers.Get<SceneManager>();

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
                case TutorialStation.Kind.Story: GoToStory(Episode, station.scenario, station.next); break;
                case TutorialStation.Kind.Battle: GoToBattle(Episode, station.scenario); break;
                case TutorialStation.Kind.Milestone: Celebrate(station.next); break;
                case TutorialStation.Kind.Union:
                    GoToUnionDescriptionStory(MasterData.Constant.TUTORIAL_UNION_SCRIPT_MASTER_HEAD_ID + MyUserData.Instance!.user.factionId, station.next);
                    break;
                default: ResumeController.Resume(fromBattle: false); break;
            }
        }

        public static void PlayMovie(string fileName, int nextProgress)
        {
            Debug.LogWarning("<color>Play Movie</color>");
            BaseScene.StopAllSound();
            TutorialStage.Open<MovieScene>(new MovieScene.Param(Const.TutorialMovieFilePath, fileName, () => GoOnAfter(nextProgress)));
        }

        /// <summary>The title's part; it goes on by itself.</summary>
        public static void DownloadAssetBundle()
        {
            if (Scenes.GetActiveScene<TopScene>() is { } title && Scenes.currentMainScene == typeof(TopScene)) title.BeginDownload();
            else TutorialStage.WhenStill(static () => Scenes.ChangeScene<TopScene>(new TopScene.Param(TopScene.Param.Phase.Assetbundle)));
        }

        public static void GoToBattle(int episode, int scenario)
        {
            if (Find(episode, scenario) is { } story) TutorialStage.WhenStill(() => StorySceneUtil.StartPveWithoutAdvForTutorial(story));
        }

        /// <summary>What the story leads to follows: its result, or its battle.</summary>
        public static void GoToStory(int episode, int scenario, int nextProgress)
        {
            if (Find(episode, scenario) is not { } story) return;
            if (story.adventureScriptId is not { } scriptId)
            {
                Debug.LogError("advId見つからなかった");
                TopScene.ReturnToTopSceneSafe();
                return;
            }
            Debug.Log($"<color>PLAY ADOVENTURE {episode}-{scenario} </color>");
            StartPrologue(scriptId, () =>
            {
                if (story.type != Story.Type.Adv) TutorialUtil.Clear(nextProgress).OnCompleted(static _ => Resume());
                else Complete(story, nextProgress);
            });
        }

        /// <summary>The player's faction introduces itself, and opens its door.</summary>
        public static void GoToUnionDescriptionStory(int adventureScriptId, int nextProgress)
        {
            Debug.Log($"<color>PLAY ADOVENTURE {adventureScriptId} </color>");
            StartPrologue(adventureScriptId, () => TutorialUtil.Clear(nextProgress).OnCompleted(static _ => Scenes.ChangeScene<FactionTopScene>()));
        }

        /// <param name="onComplete">Once, however often the end is reported: a second one would start two stations.</param>
        public static void StartPrologue(int scriptId, Action? onComplete)
        {
            var wait = new ShieldObject(ShieldObject.Type.Clear);
            StorySceneUtil.FetchAdvScript(scriptId).OnCompleted((Operation<string> script) =>
            {
                wait.Dispose();
                if (!script.Success) OnServiceFailed(script.Exception);
                else TutorialStage.Open<StoryAdventureScene>(new StoryAdventureSceneParam(script.Result!, isTutorial: true, () =>
                {
                    var end = onComplete;
                    onComplete = null;
                    end?.Invoke();
                }));
            });
        }

        /// <summary>Tells the server that a story has been read, whatever its kind.</summary>
        public static Operation<CompleteAdvResponse> OnCompleteAdventrue(IStoryMasterData? story) => Services.Get<StoryService>().CompleteAdv(
            (story as GameStoryMasterData)?.id, (story as CharacterStoryMasterData)?.id, (story as EventStoryMasterData)?.id, (story as FactionStoryMasterData)?.id);

        /// <summary>Back to the title, unless a message about the failure already leads there.</summary>
        public static void OnServiceFailed(Exception? _) => TopScene.ReturnToTopSceneUnlessTold();

        /// <summary>Stores a step, celebrates it if it is a milestone, and goes on.</summary>
        public static void GoOnAfter(int step) => TutorialUtil.Clear(step).OnCompleted(_ =>
        {
            if (!TopScene.isReturnTold) Managers.Get<TutorialManager>().progressWindow.Show(step).OnCompleted(_ => Resume());
        });
    }

    static void Complete(GameStoryMasterData story, int next)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        TutorialUtil.OnCompleteAdventrue(story).OnCompleted((Operation<CompleteAdvResponse> call) =>
        {
            wait.Dispose();
            if (call.Success) Scenes.AddScene<StoryAdventureResultWindow>(null, new StoryAdventureResultWindowParam(story, call.Result!, next));
            else TutorialUtil.OnServiceFailed(call.Exception);
        });
    }

    /// <summary>The screen that celebrates may still stand: then it begins again.</summary>
    static void Celebrate(int next) => TutorialStage.WhenStill(() =>
    {
        if (Scenes.GetActiveScene<TutorialLoadingScene>() is { } loading) loading.ResetNextTutorial(next);
        else Scenes.ChangeScene<TutorialLoadingScene>(next);
    });

    static GameStoryMasterData? Find(int episode, int scenario)
    {
        if (GameStoryMasterData.GetByNumber(episode, scenario) is { } story) return story;
        Debug.LogError($"{episode}-{scenario}のストーリーが見つからなかった");
        TopScene.ReturnToTopSceneSafe();
        return null;
    }
}
