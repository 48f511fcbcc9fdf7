using System;
using Engine;

namespace Halvo;

/// <summary>How many turns or seconds something stays locked.</summary>
public sealed class BattleSealCounter : Component, IUiComponent, IDisposable
{
    const double ShowDelay = 1;

    [Layout] HalvoDigitController? digitController = null;
    [Layout] Image unitImage = null!;
    [Layout] Sprite turnSprite = null!;
    [Layout] Sprite secondSprite = null!;
    [Layout] CanvasGroup? canvasGroup = null;

    Tween? _showing;

    public float seconds { get; private set; }

    public int turns { get; private set; }

    public void SetLeftSeconds(float seconds)
    {
        this.seconds = seconds;
        Set((int)seconds, secondSprite);
    }

    public void SetRemainTurn(int turns)
    {
        this.turns = turns;
        Set(turns, turnSprite);
    }

    /// <summary>After a second, when what locks has been seen.</summary>
    public void Show()
    {
        if (_showing != null) return;
        _showing = Tweens.Delay(ShowDelay, () =>
        {
            if (!canvasGroup.IsGone()) canvasGroup!.Alpha = 1;
        }).Target(this);
    }

    public void Hide()
    {
        (seconds, turns) = (0, 0);
        if (canvasGroup != null && canvasGroup.Alpha != 0) canvasGroup.Alpha = 0;
        _showing?.Kill();
        _showing = null;
    }

    public void Dispose()
    {
        _showing?.Kill();
        (digitController, canvasGroup, _showing) = (null, null, null);
    }

    void Set(int number, Sprite unit)
    {
        if (number >= 0 && digitController != null && digitController.number != number) digitController.number = number;
        if (unitImage.Sprite == unit) return;
        unitImage.Sprite = unit;
        unitImage.SetNativeSize();
    }
}
