using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The last seconds of an order: a word at ten, then digits from five. Neither lies over the board.</summary>
public sealed class BattleLargeTimer : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float DigitAlpha = 0.55f;

    [Layout] Image? number = null;
    [Layout] Sprite[] numberSprites = [];
    [Layout] Image timeLimitBaseImage = null!;
    [Layout] Image timeLimitImage = null!;

    int _secondsLeft;
    BattleLogic? _logic;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => number == null;

    bool IsQuest => _logic!.battleType == Battle.Type.Pve;

    Color SideColor => IsQuest || _logic!.IsMyOrder() ? new Color(0, 1, 1) : new Color(1, 0.5f, 0);

    public void Setup(BattleLogic logic) => _logic = logic;

    public void UpdatePerFrame(float deltaTime)
    {
        if (_logic == null || IsQuest && !_logic.IsMyOrder()) return;
        var seconds = (int)_logic.secondsUntilOrderEnd;
        if (seconds == _secondsLeft) return;
        _secondsLeft = seconds;
        var (isDigit, isTen) = (seconds is >= 1 and <= 5, seconds == 10);
        number!.Enabled = isDigit;
        timeLimitBaseImage.Enabled = timeLimitImage.Enabled = isTen;
        if (isDigit) PlayDigit(seconds);
        else if (isTen) PlayTimeLimit();
    }

    public void Dispose() => (_logic, number, numberSprites) = (null, null, []);

    protected override void OnCreate()
    {
        number!.Rect.LocalScale = timeLimitBaseImage.Rect.LocalScale = new Vector3(0, 0, 1);
        number.Enabled = timeLimitBaseImage.Enabled = timeLimitImage.Enabled = false;
    }

    void PlayDigit(int seconds)
    {
        if (seconds == 4) BaseScene.PlaySe("se_battle_countdown");
        var digit = number!;
        digit.Sprite = numberSprites[seconds - 1];
        digit.SetNativeSize();
        digit.Rect.LocalScale = new Vector3(2.5f, 2.5f, 1);
        digit.Color = SideColor.WithAlpha(DigitAlpha);
        new Sequence().Append(digit.Rect.ScaleTo(2, 0.3).Ease(Ease.OutQuint)).Append(digit.FadeTo(0, 0.2));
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
