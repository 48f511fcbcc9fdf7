using System;
using System.Collections;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Between a battle and what follows it: its last picture stands still until the server answers.</summary>
public sealed class BattleResumeScene : SceneRoot
{
    [Layout] Canvas canvas = null!;
    [Layout] Image screenshot = null!;

    UserCoroutine? _coroutine;
    Param? _param;

    static BattleResumeScene() => EngineHost.Reset += () => exists = false;

    public static bool exists { get; private set; }

    /// <summary>The battle is to go on: somebody waits.</summary>
    bool isRestart => _param is not ({ retrying: true } or { story: not null });

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as Param;
        screenshot.Sprite = _param?.screenshot;
        screenshot.Color = _param?.screenshot == null ? Color.Black : Color.White;
    }

    public override void InitAsync(Action onComplete)
    {
        exists = true;
        var channel = HalvoMultiplayerServiceManager.Instance;
        if (channel.isConnected) channel.DisconnectAsync().OnCompleted(_ => base.InitAsync(onComplete));
        else base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        if (isRestart) BaseScene.instance?.ShowBadNetworkNotification();
        canvas.Enabled = true;
        _coroutine = new UserCoroutine(CoHandOver());
    }

    protected override void OnUpdate() => _coroutine?.MoveNext();

    protected override void Format()
    {
        base.Format();
        if (isRestart) BaseScene.instance?.HideBadNetworkNotification();
        (_coroutine, exists) = (null, false);
    }

    /// <summary>The battle still goes, or the player reads that he returns to the title: then his answer leads on from here.</summary>
    bool isLeaving => sceneManager.GetScene<BattleScene>() != null || BattleScene.instance != null || sceneManager.isChanging || TopScene.isReturnTold;

    IEnumerator CoHandOver()
    {
        while (true)
        {
            while (isLeaving) yield return null;
            var ping = Services.Get<RootService>().Ping(ct);
            while (!ping.IsCompleted) yield return null;
            if (ping.Success && !isLeaving) break;
            yield return null;
        }
        GoOn();
    }

    void GoOn()
    {
        var tutorial = _param == null ? null : BattleTutorialManager.FindTutorialGameStory(_param.questId);
        if (_param?.story is { } story) story.Start();
        // The server may have counted a win whose result got lost.
        else if (!TutorialUtil.GetIsAllBattleCleared()) Services.Get<UserService>().Userinfo().OnCompleted(static _ => TutorialUtil.Resume());
        else if (tutorial != null && !tutorial.IsTutorialOnlyOnce()) StorySceneUtil.StartPveWithoutAdvForTutorial(tutorial);
        else if (_param is { retrying: true })
            sceneManager.ChangeScene<BattleScene>(new BattleScene.SceneParam(_param.questId, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse)));
        else ResumeController.Resume(fromBattle: true);
    }

    /// <param name="screenshot">The battle's last picture.</param>
    /// <param name="retrying">The same quest again.</param>
    /// <param name="story">What is told next.</param>
    public sealed record Param(int questId, Sprite? screenshot, bool retrying, Param.Story? story)
    {
        /// <summary>One scenario, of whatever kind.</summary>
        public sealed class Story
        {
            public Story(bool isCleared, GameStoryMasterData story) => (this.isCleared, gameStory) = (isCleared, story);

            public Story(bool isCleared, CharacterStoryMasterData story) => (this.isCleared, characterStory) = (isCleared, story);

            public Story(bool isCleared, EventStoryMasterData story) => (this.isCleared, eventStory) = (isCleared, story);

            public bool isCleared { get; }
            public GameStoryMasterData? gameStory { get; }
            public CharacterStoryMasterData? characterStory { get; }
            public EventStoryMasterData? eventStory { get; }

            public void Start()
            {
                if (gameStory != null) StorySceneUtil.StartGameStorySceanrio(gameStory, shouldSkipAdv: false, shouldSkipPve: false, isCleared, skipCharacterSelectPopup: true);
                else if (characterStory != null) StorySceneUtil.StartCharacterStoryScenario(characterStory, shouldSkipAdv: false, shouldSkipPve: false, isCleared, skipCharacterSelectPopup: true);
                else if (eventStory != null) StorySceneUtil.StartEventStorySceanrio(eventStory, shouldSkipAdv: false, shouldSkipPve: false, isCleared, skipCharacterSelectPopup: true);
            }
        }
    }
}
