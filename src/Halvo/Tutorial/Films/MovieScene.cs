using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A film that can be skipped after a question, or the lesson before the first fight, which the player taps through.</summary>
public sealed class MovieScene : SceneRoot
{
    const float SkipButtonSeconds = 3;

    /// <summary>From the upper right corner of the picture.</summary>
    static readonly Vector2 skipButtonPlace = new(-82, -30);

    [Layout] MovieManager movieManager = null!;
    [Layout] LessonFilm lesson = null!;
    [Layout] CanvasGroup skipButton = null!;

    Param? _param;
    GeneralPopup? _popup;
    float _skipButtonTimer;
    bool _prepared, _hasEnded, _isAwake;

    bool IsLesson => _param?.fileName == Const.TutorialBattleMovieFileName;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as Param;
        DebugUtil.Assert(_param != null, "動画名ありません");
    }

    public override void InitAsync(Action onComplete)
    {
        lesson.Object.Active = IsLesson;
        ShowSkipButton(false);
        if (IsLesson) lesson.Prepare().OnCompleted(_ => base.InitAsync(onComplete));
        else base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        generalHeader.HideImmediately();
        generalBackButton.HideImmediately();
        movieManager.onPlayCompleted = IsLesson ? null : End;
        movieManager.onFailed = IsLesson ? null : TellFailure;
        movieManager.onPrepareCompleted = OnPrepareCompleted;
        var isPlaying = _param != null && movieManager.Play(_param.fullPath, IsLesson);
        if (IsLesson)
        {
            SoundManager.Current?.PlayBgm("bgm_battle_gvg");
            lesson.Play(End);
        }
        else if (!isPlaying) TellFailure();
    }

    public override bool TryBack()
    {
        if (IsLesson) return true;
        if (_popup.IsGone()) OnClickSkip();
        else _popup!.TryClose();
        return true;
    }

    protected override void Init()
    {
        base.Init();
        (_prepared, _hasEnded) = (false, false);
        KeepAwake(true);
    }

    protected override void Format()
    {
        KeepAwake(false);
        movieManager.onPlayCompleted = movieManager.onFailed = null;
        movieManager.StopInternal();
        guide.ResetTutorialSkip();
        (_param, _popup) = (null, null);
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (_skipButtonTimer <= 0 || !_popup.IsGone()) return;
        _skipButtonTimer -= Time.Delta;
        if (_skipButtonTimer <= 0) ShowSkipButton(false);
    }

    /// <summary>A tap anywhere.</summary>
    [Layout]
    void OnClickScreen()
    {
        if (IsLesson) lesson.Tap();
        else if (_prepared && _skipButtonTimer <= 0) ShowSkipButton(true);
    }

    [Layout]
    void OnClickSkip()
    {
        if (_hasEnded || !_popup.IsGone()) return;
        movieManager.Pause();
        _popup = generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("確認").SetMessage("シナリオをスキップします\nよろしいですか？").SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(SkipMovie)
            .OnClose(() =>
            {
                _popup = null;
                if (!_hasEnded) movieManager.Resume();
            }).Open();
    }

    void OnPrepareCompleted(Vector2 videoSize)
    {
        _prepared = true;
        var screen = movieManager.area;
        skipButton.Rect.AnchoredPosition = skipButtonPlace - (Vector2.One - MovieManager.Fit(videoSize, screen)) * screen / 2;
    }

    void SkipMovie()
    {
        ShowSkipButton(false);
        movieManager.Stop();
    }

    void ShowSkipButton(bool isShown)
    {
        _skipButtonTimer = isShown ? SkipButtonSeconds : 0;
        skipButton.FadeTo(isShown ? 1 : 0, isShown ? 0.5 : 0.2);
        skipButton.Interactable = skipButton.BlocksTouches = isShown;
    }

    void TellFailure() => PopupUtil.ShowAlert("動画再生に失敗", "動画の再生に失敗したのでスキップします").OnClose(SkipMovie);

    /// <summary>Whatever ends the film, whoever opened it is called once.</summary>
    void End()
    {
        if (_hasEnded) return;
        _hasEnded = true;
        movieManager.StopInternal();
        _param?.onFinished?.Invoke();
    }

    void KeepAwake(bool awake)
    {
        if (_isAwake != awake) ApplicationManager.Instance.isNeverSleep = _isAwake = awake;
    }

    public sealed record Param(string savePath, string fileName, Action? onFinished)
    {
        public string fullPath => savePath + "/" + fileName;
    }
}
