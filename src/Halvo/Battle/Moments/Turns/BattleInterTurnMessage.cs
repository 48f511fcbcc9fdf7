using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Says whose order begins. A new wave has a longer form: the screen is wiped, and while it is covered the board behind it changes.
/// That one a tap closes as soon as the next board stands.
/// </summary>
public sealed class BattleInterTurnMessage : Component, IUiComponent, IPerFrameUpdatableComponent, IPointerClick
{
    const float StartFrame = 31, FrameRate = 30, HideScreenFrame = 50, NextBoardFrame = 55, CloseFrame = 123;
    const float TurnDuration = 67, WaveDuration = 129;
    const float Middle = 568;

    /// <summary>Without a new wave the band lies at the foot of the bar, and the player sees where he will strike.</summary>
    const float BandScale = 0.42f, BandFromTop = 100;

    static readonly AfterEffectsCurveFloat
        TurnBaseScaleY = new([31, 34, 64, 67], [0, 1, 1, 0]),
        WaveBaseScaleY = new([50, 53, 123, 126], [0, 1, 1, 0]),
        FilterAlpha = new([31, 36, 124, 129], [0, 0.6f, 0.6f, 0]),
        WipeX = new([45, 55], [2502.5f, -1200.5f]),
        Gauge = new([60, 80], [0, 1]),
        WaveX = new([90, 93], [568, -568]),
        TurnX = new([93, 96, 123, 126], [1704, 568, 568, -568]);

    [Layout] Graphic? blackFilter = null;
    [Layout] RaycastTarget2D tapTarget = null!;
    [Layout] UiRect wipeTransform = null!;
    [Layout] UIMeshImage waveBaseImage = null!;
    [Layout] UiRect waveTransform = null!;
    [Layout] UiRect gaugeTransform = null!;
    [Layout] UiRect fireRoot = null!;
    [Layout] BattleChainFire fire = null!;
    [Layout] UIMeshImage turnBaseImage = null!;
    [Layout] UiRect turnTransform = null!;
    [Layout] UiRect turnPlace = null!;
    [Layout] Text currentWaveNumber = null!;
    [Layout] Text slashAndLastWaveNumber = null!;
    [Layout] Graphic bossIcon = null!;
    [Layout] Graphic endIcon = null!;
    [Layout] Image emblemImage = null!;
    [Layout] Graphic teamImage = null!;
    [Layout] Graphic enemyImage = null!;
    [Layout] Image firstImage = null!;
    [Layout] Image secondImage = null!;
    [Layout] SceneObject lastTurnRoot = null!;
    [Layout] SceneObject turnNumberRoot = null!;
    [Layout] Text currentTurnNumber = null!;
    [Layout] Text slashAndLastTurnNumber = null!;
    [Layout] UiRect turnLabelRoot = null!;
    [Layout] Sprite blueFirstTurnSprite = null!;
    [Layout] Sprite blueSecondTurnSprite = null!;
    [Layout] Sprite orangeFirstTurnSprite = null!;
    [Layout] Sprite orangeSecondTurnSprite = null!;
    [Layout] Texture allyBackground = null!;
    [Layout] Texture gvgEnemyBackground = null!;
    [Layout] Texture pveEnemyBackground = null!;

    SoundTimeline? _soundTimeline;
    float _frame;
    float _gaugeBegin;
    float _gaugeEnd;
    bool _showWave;
    bool _isTapped;
    bool _isOnProceedNewWaveAndHideScreenInvoked;

    Vector2? _labelPlace, _teamPlace, _enemyPlace;

    /// <summary>Called once for each new wave, behind the wipe.</summary>
    public Action? onProceedWaveAndHideScreen { get; set; }

    public bool playing { get; set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => blackFilter == null;

    public float GetFrame() => _frame;

    /// <param name="waveNumber">0 while the wave goes on.</param>
    /// <param name="lastTurnNumber">0 for battles without an end.</param>
    public void Play(
        Sprite? emblemSprite, bool isMyOrder, int waveNumber, int lastWaveNumber, bool hasBoss, int turnNumber, int lastTurnNumber, bool isGvg, Battle.OrderSequence myOrderSequence)
    {
        _soundTimeline = new SoundTimeline().Add((int)StartFrame, "se_battle_change_tern");
        _showWave = waveNumber > 0;
        _isTapped = false;
        blackFilter!.Enabled = tapTarget.Enabled = _showWave;
        wipeTransform.Object.Active = waveTransform.Object.Active = waveBaseImage.Object.Active = _showWave;
        turnBaseImage.Object.Active = !_showWave;
        turnPlace.LocalScale = _showWave ? Vector3.One : new Vector3(BandScale, BandScale, 1);
        turnPlace.Y = _showWave ? 0 : Rect.Area.Top - BandFromTop;
        if (_showWave) SetupWave(waveNumber, lastWaveNumber, hasBoss);
        else
        {
            turnBaseImage.SetTexture(isMyOrder ? allyBackground : isGvg ? gvgEnemyBackground : pveEnemyBackground);
            turnTransform.X = Middle;
        }
        ShowEmblem(emblemSprite);
        ShowTurnNumber(turnNumber, lastTurnNumber);
        ShowCaption(isMyOrder, isGvg, myOrderSequence);
        (_frame, playing) = (StartFrame, true);
        UpdatePerFrame(0);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (!playing) return;
        (_showWave ? waveBaseImage : turnBaseImage).Rect.LocalScale = new Vector3(1, (_showWave ? WaveBaseScaleY : TurnBaseScaleY).Get(_frame), 1);
        if (_showWave) UpdateWave();
        else turnTransform.LocalScale = new Vector3(1, TurnBaseScaleY.Get(_frame), 1);
        if (_frame > (_showWave ? WaveDuration : TurnDuration))
        {
            fire.Stop();
            fire.Object.Active = playing = false;
            return;
        }
        var next = _frame + FrameRate * deltaTime;
        if (_isTapped && next is >= NextBoardFrame and < CloseFrame) next = CloseFrame;
        _soundTimeline?.Execute(_frame, next);
        _frame = next;
        PerFrameUpdatable.UpdatePerFrame(fire, deltaTime);
    }

    public void OnPointerClick(Pointer pointer) => _isTapped = true;

    public void Dispose()
    {
        DebugUtil.Assert(!IsDisposed, "BattleInterTurnMessage is disposed twice.");
        fire.Dispose();
        (blackFilter, onProceedWaveAndHideScreen, _soundTimeline) = (null, null, null);
    }

    void SetupWave(int waveNumber, int lastWaveNumber, bool hasBoss)
    {
        DebugUtil.Assert(lastWaveNumber > 1, "最終Waveが不正");
        lastWaveNumber = Math.Max(1, lastWaveNumber);
        _isOnProceedNewWaveAndHideScreenInvoked = false;
        turnTransform.LocalScale = Vector3.One;
        currentWaveNumber.Value = $"{waveNumber}";
        slashAndLastWaveNumber.Value = $"/{lastWaveNumber}";
        fire.Object.Active = true;
        fire.Play();
        (_gaugeBegin, _gaugeEnd) = ((waveNumber - 1f) / lastWaveNumber, (float)waveNumber / lastWaveNumber);
        (bossIcon.Enabled, endIcon.Enabled) = (hasBoss, !hasBoss);
    }

    void UpdateWave()
    {
        blackFilter!.Color = Color.Black.WithAlpha(FilterAlpha.Get(_frame));
        waveTransform.X = WaveX.Get(_frame);
        turnTransform.X = TurnX.Get(_frame);
        waveTransform.LocalScale = new Vector3(1, WaveBaseScaleY.Get(_frame), 1);
        var gauge = _gaugeBegin + (_gaugeEnd - _gaugeBegin) * Gauge.Get(_frame);
        gaugeTransform.LocalScale = new Vector3(gauge, 1, 1);
        fireRoot.AnchoredPosition = new Vector2(gauge * gaugeTransform.Size.X, 0);
        wipeTransform.X = WipeX.Get(_frame);
        if (_frame <= HideScreenFrame || _isOnProceedNewWaveAndHideScreenInvoked) return;
        _isOnProceedNewWaveAndHideScreenInvoked = true;
        onProceedWaveAndHideScreen?.Invoke();
    }

    /// <summary>Without an emblem the words take the middle.</summary>
    void ShowEmblem(Sprite? sprite)
    {
        _labelPlace ??= turnLabelRoot.AnchoredPosition;
        _teamPlace ??= teamImage.Rect.AnchoredPosition;
        _enemyPlace ??= enemyImage.Rect.AnchoredPosition;
        emblemImage.Sprite = sprite;
        emblemImage.Enabled = sprite != null;
        var y = _teamPlace.Value.Y;
        turnLabelRoot.AnchoredPosition = sprite != null ? _labelPlace.Value : new Vector2(-40, 0);
        teamImage.Rect.AnchoredPosition = sprite != null ? _teamPlace.Value : new Vector2(0, y);
        enemyImage.Rect.AnchoredPosition = sprite != null ? _enemyPlace.Value : new Vector2(40, y);
    }

    void ShowTurnNumber(int turnNumber, int lastTurnNumber)
    {
        var isLast = turnNumber == lastTurnNumber;
        (lastTurnRoot.Active, turnNumberRoot.Active) = (isLast, !isLast);
        currentTurnNumber.Value = $"{turnNumber}";
        slashAndLastTurnNumber.Value = lastTurnNumber > 0 ? $"/{lastTurnNumber}" : "";
    }

    void ShowCaption(bool isMyOrder, bool isGvg, Battle.OrderSequence myOrderSequence)
    {
        (teamImage.Enabled, enemyImage.Enabled) = (!isGvg && isMyOrder, !isGvg && !isMyOrder);
        var isFirst = isMyOrder == (myOrderSequence == Battle.OrderSequence.First);
        (firstImage.Enabled, secondImage.Enabled) = (isGvg && isFirst, isGvg && !isFirst);
        if (isFirst) firstImage.Sprite = isMyOrder ? blueFirstTurnSprite : orangeFirstTurnSprite;
        else secondImage.Sprite = isMyOrder ? blueSecondTurnSprite : orangeSecondTurnSprite;
    }
}
