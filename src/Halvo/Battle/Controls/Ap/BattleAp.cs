using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Somebody's action points. Knows no rules: its owner tells it every change.</summary>
public sealed class BattleAp : Component, IUiComponent, IFocusable, System.IDisposable
{
    [Layout] BattleApGainAeAnimation? gain = null;
    [Layout] BattleApUseAeAnimation use = null!;
    [Layout] BattleApAbsorbAeAnimation absorb = null!;

    GrayoutGroup? _grayout;

    /// <summary>May lie below 0; then 0 is shown.</summary>
    public int value { get; private set; }

    public bool IsDisposed => gain == null;

    public bool isFocusable => true;

    public void Setup(int ap)
    {
        value = ap;
        ShowOnly(use);
        use.ShowNumber(ap);
    }

    /// <param name="captured">An opponent has taken them.</param>
    public void Modify(int delta, bool captured, bool isRevengeBonus)
    {
        if (delta == 0 || IsDisposed) return;
        var before = value;
        value += delta;
        var shown = System.Math.Max(0, value);
        if (delta > 0)
        {
            ShowOnly(gain!);
            gain!.SetNumber(before, shown, isRevengeBonus);
            gain.Play();
            BaseScene.PlaySe("se_ap_recovery");
        }
        else if (captured)
        {
            ShowOnly(absorb);
            absorb.SetNumber(before, shown);
            absorb.Play();
        }
        else
        {
            ShowOnly(use);
            use.SetNumber(before, shown);
            use.Play();
        }
    }

    public float GetFocusDiameter() => Rect.Height + 30;

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 0.3f, 0.7f);

    public void SetGrayout(bool enabled) => (_grayout ??= new GrayoutGroup(Object)).Set(enabled);

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    public void Dispose()
    {
        gain?.Dispose();
        use?.Dispose();
        absorb?.Dispose();
        (gain, _grayout) = (null, null);
    }

    void ShowOnly(AfterEffectsAnimation shown)
    {
        gain!.Object.Active = shown == gain;
        use.Object.Active = shown == use;
        absorb.Object.Active = shown == absorb;
    }
}
