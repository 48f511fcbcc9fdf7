using System;
using System.Collections;
using System.Linq;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a quest is about and whom it is against. The battle begins when the player taps.</summary>
public sealed class BattlePveStart : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 30;
    const int VsEffectStartFrame = 5, AppearingFrame = 20, StartMessageStartFrame = 40;
    const float AutomaticStart = 3;
    /// <summary>The header is longer than the panel below it, and leaves the screen with it.</summary>
    const float HeaderWay = 1.6f;
    const string EveryDefeat = "プレイキャラの\nノックアウト";

    static readonly AfterEffectsCurveFloat
        LeftX = new([2, 5, 40, 43], [-580, 0, 0, -580]),
        RightX = new([2, 5, 40, 43], [800, 0, 0, 800]),
        CenterAlpha = new([0, 5, 40, 45], [0, 100, 100, 0], isPercent: true),
        FlashAlpha = new([0, 4, 5, 8], [0, 0, 100, 0], isPercent: true);

    [Layout] Image? myFactionEmblemImage = null;
    [Layout] Text episodeTitleText = null!;
    [Layout] Text storyTitleText = null!;
    [Layout] Text victoryConditionText = null!;
    [Layout] Text defeatConditionText = null!;
    [Layout] Text enemyNameText = null!;
    [Layout] BattleStartEmblemFire emblemFire = null!;
    [Layout] CharacterImage enemyCharacterImage = null!;
    [Layout] Image emblemImage = null!;
    [Layout] BattleStartMessage startMessageTemplate = null!;
    [Layout] SceneObject battleStartMessageRoot = null!;
    [Layout] UiRect headerTransform = null!;
    [Layout] UiRect leftTransform = null!;
    [Layout] UiRect rightTransform = null!;
    [Layout] UiRect rightEnemyNameTransform = null!;
    [Layout] CanvasGroup centerCanvasGroup = null!;
    [Layout] Image flashImage = null!;
    [Layout] BattleVsEffect vsEffect = null!;

    /// <summary>In the colours of whom it is against.</summary>
    [Layout] Graphic ground = null!;

    BattleStartMessage? _battleStartMessage;
    CallbackTimeline? _callbackTimeline;
    Operation<UserStoryInfoResponse>? _storyInfoOperation;
    int _questId;
    float _frame;
    float _time;
    bool _isStartAnimationStarted;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => myFactionEmblemImage == null;

    public bool isPlaying => _battleStartMessage is not { Object.ActiveInHierarchy: true } message || message.isPlaying;

    public void Setup(Sprite? myFactionEmblemSprite110, Sprite? enemyEmblemSprite500, BattleLogic? logic)
    {
        vsEffect.Object.Active = false;
        var (fire, additive) = (Color.Black, false);
        if (logic != null)
        {
            myFactionEmblemImage!.Sprite = myFactionEmblemSprite110;
            myFactionEmblemImage.Object.Active = myFactionEmblemSprite110 != null;
            if (enemyEmblemSprite500 != null) emblemImage.Sprite = enemyEmblemSprite500;
            _questId = logic.questId;
            ShowStory(logic);
            if (logic.questBattleStartDisplayData is { } enemy)
            {
                if (enemyEmblemSprite500 != null && FactionData.IsValidId(enemy.factionId)) (fire, additive) = (FactionData.GetFireColor(enemy.factionId), true);
                if (FactionData.IsValidId(enemy.factionId)) ground.Color = FactionData.GetToneColor(enemy.factionId);
                enemyNameText.Value = MathUtil.RemoveNewLineCharacters(enemy.enemyDescription);
                enemyCharacterImage.SetupByNpcId(enemy.npcId);
            }
            if (StorySceneUtil.IsSkipAdv()) _storyInfoOperation = logic.storyInfo;
        }
        _battleStartMessage ??= SceneObject.Instantiate(startMessageTemplate, battleStartMessageRoot);
        emblemFire.Play(fire, additive);
        _callbackTimeline = new CallbackTimeline().Add(StartMessageStartFrame, CallOut).Add(VsEffectStartFrame, () =>
        {
            vsEffect.Object.Active = true;
            vsEffect.Play("Show");
        });
    }

    public void Show()
    {
        _battleStartMessage!.Object.Active = vsEffect.Object.Active = false;
        _frame = 0;
    }

    /// <summary>Only the first call counts.</summary>
    [Layout]
    public void PlayGameStartAnimation()
    {
        if (_isStartAnimationStarted) return;
        _isStartAnimationStarted = true;
        _frame = Math.Max(_frame, StartMessageStartFrame);
    }

    public IEnumerator CoStartAnimation()
    {
        yield return UserCoroutine.CoWait(AutomaticStart);
        PlayGameStartAnimation();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        SetX(leftTransform, LeftX.Get(_frame));
        SetX(headerTransform, LeftX.Get(_frame) * HeaderWay);
        SetX(rightTransform, RightX.Get(_frame));
        SetX(rightEnemyNameTransform, RightX.Get(_frame));
        centerCanvasGroup.Alpha = CenterAlpha.Get(_frame);
        flashImage.Color = Color.White.WithAlpha(FlashAlpha.Get(_frame));
        PerFrameUpdatable.UpdatePerFrame(_battleStartMessage, deltaTime);
        if (_frame < AppearingFrame || _isStartAnimationStarted)
        {
            var next = _frame + FrameRate * deltaTime;
            _callbackTimeline?.Execute(_frame, next);
            _frame = next;
        }
        _time += deltaTime;
        StartByItself();
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        emblemFire.Dispose();
        (myFactionEmblemImage, _callbackTimeline, _storyInfoOperation) = (null, null, null);
    }

    /// <summary>A long title shrinks into its place.</summary>
    public static void ScaleText(Text text)
    {
        var (size, place) = (new Vector2(text.PreferredWidth, text.PreferredHeight), text.Rect.Size);
        text.Rect.LocalScale = new Vector3(size.X > place.X ? place.X / size.X : 1, size.Y > place.Y ? place.Y / size.Y : 1, 1);
    }

    public static void SetX(UiRect transform, float x) => transform.AnchoredPosition = transform.AnchoredPosition with { X = x };

    /// <summary>The player has been past this quest's scenario.</summary>
    public static bool IsCleared(UserStoryInfoResponse response, int questId)
    {
        StorySceneUtil.FindStoryByQuestId(out var game, out var character, out var events, out _, questId);
        if (game != null)
            return response.userGameStoryEpisodeInfo?.Any(info => info.gameStoryEpisodeMasterId == game.gameStoryEpisodeMasterId
                && (info.isCleared || game.scenarioNumber < info.lastUnlockedGameStoryMasterData?.scenarioNumber)) == true;
        if (character != null)
            return response.userCharacterStoryInfo?.Any(info => info.characterMasterId == character.characterStoryEpisodeMasterData?.characterMasterId
                && (info.isCleared || info.lastUnlockedCharacterStoryMasterData is { } last && character.scenarioNumber < last.scenarioNumber
                    && character.characterStoryEpisodeSeriesId <= last.characterStoryEpisodeSeriesId)) == true;
        return events != null && response.userEventStoryEpisodeInfo?.Any(info => info.eventStoryEpisodeMasterId == events.eventStoryEpisodeMasterId
            && (info.isCleared || events.scenarioNumber < info.lastUnlockedEventStoryMasterData?.scenarioNumber)) == true;
    }

    void CallOut()
    {
        _battleStartMessage!.Object.Active = true;
        _battleStartMessage.Setup();
        vsEffect.Play("Hide");
    }

    void ShowStory(BattleLogic logic)
    {
        var story = StorySceneUtil.FindStoryByQuestId(_questId);
        DebugUtil.Assert(story != null, $"questId:{_questId} のストーリーマスターが見つからない!");
        episodeTitleText.Value = story?.episodeTitle ?? "";
        storyTitleText.Value = story?.title ?? "";
        ScaleText(episodeTitleText);
        ScaleText(storyTitleText);
        victoryConditionText.Value = BattleScene.ConvertWinningRequirementToString(logic.winningRequirementType, logic) ?? "";
        defeatConditionText.Value = logic.finalTurnNumber is { } last and not 0 ? $"{EveryDefeat}\n{last}ターンの経過" : EveryDefeat;
    }

    /// <summary>Who wants no adventures today and has won this before does not have to tap. Without an answer of the server he does.</summary>
    void StartByItself()
    {
        if (_storyInfoOperation is not { IsCompleted: true } || _time < AutomaticStart) return;
        if (_storyInfoOperation.Success && !IsCleared(_storyInfoOperation.Result, _questId)) return;
        if (_storyInfoOperation.Success) PlayGameStartAnimation();
        _storyInfoOperation = null;
    }
}
