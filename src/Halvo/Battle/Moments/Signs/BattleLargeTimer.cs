using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The last seconds of an order: a word above the board at ten, then digits from five, printed on the ground in the middle of the screen.
/// Fighters and lit cells lie over them.
/// </summary>
public sealed class BattleLargeTimer : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float DigitAlpha = 0.55f;

    [Layout] Sprite[] numberSprites = [];
    [Layout] Image timeLimitBaseImage = null!;
    [Layout] Image timeLimitImage = null!;

    int _secondsLeft;
    BattleLogic? _logic;
    BattleStageScene _stage = null!;
    SpriteRenderer? _number;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => _number == null;

    bool IsQuest => _logic!.battleType == Battle.Type.Pve;

    Color SideColor => IsQuest || _logic!.IsMyOrder() ? new Color(0, 1, 1) : new Color(1, 0.5f, 0);

    public void Setup(BattleLogic logic, BattleStageScene stage)
    {
        (_logic, _stage, _number) = (logic, stage, stage.countdown);
        _number.Enabled = false;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (_logic == null || IsQuest && !_logic.IsMyOrder()) return;
        var seconds = (int)_logic.secondsUntilOrderEnd;
        if (seconds == _secondsLeft) return;
        _secondsLeft = seconds;
        var (isDigit, isTen) = (seconds is >= 1 and <= 5, seconds == 10);
        _number!.Enabled = isDigit;
        timeLimitBaseImage.Enabled = timeLimitImage.Enabled = isTen;
        if (isDigit) PlayDigit(seconds);
        else if (isTen) PlayTimeLimit();
    }

    public void Dispose() => (_logic, _number, numberSprites) = (null, null, []);

    protected override void OnCreate()
    {
        timeLimitBaseImage.Rect.LocalScale = new Vector3(0, 0, 1);
        timeLimitBaseImage.Enabled = timeLimitImage.Enabled = false;
    }

    void PlayDigit(int seconds)
    {
        if (seconds == 4) BaseScene.PlaySe("se_battle_countdown");
        var digit = _number!;
        if (MathUtil.GetIntersectionToGround(_stage.camera3d.ScreenToRay(new Vector2(Screen.Width, Screen.Height) / 2), out var middle)) digit.Placement.Position = middle;
        digit.Sprite = numberSprites[seconds - 1];
        digit.Placement.LocalScale = new Vector3(2.5f, 2.5f, 1);
        digit.Color = SideColor.WithAlpha(DigitAlpha);
        new Sequence().Append(digit.Placement.ScaleTo(new Vector3(2, 2, 1), 0.3).Ease(Ease.OutQuint)).Append(digit.FadeTo(0, 0.2));
    }

    void PlayTimeLimit()
    {
        BaseScene.PlaySe("se_turn_remain_2");
        var plate = timeLimitBaseImage.Rect;
        plate.LocalScale = new Vector3(1, 0, 1);
        timeLimitImage.Color = SideColor;
        new Sequence().Append(plate.ScaleTo(Vector3.One, 0.1))
            .Append(timeLimitImage.FadeTo(0.5f, 0.2)).Append(timeLimitImage.FadeTo(1, 0.2)).Append(timeLimitImage.FadeTo(0.5f, 0.2)).Append(timeLimitImage.FadeTo(1, 0.2))
            .Append(plate.ScaleTo(new Vector3(1, 0, 1), 0.1));
    }
}
