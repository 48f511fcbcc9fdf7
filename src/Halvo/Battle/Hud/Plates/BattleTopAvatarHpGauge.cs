using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// Hit points and barrier of a fighter, each with its number. What changes runs down the barrier first. Red and jagged means that somebody
/// is about to fall.
/// </summary>
public sealed partial class BattleTopAvatarHpGauge : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 30;
    const float NumberY = -7, NumberYWithBarrier = -19;

    static readonly Color DyingNumber = Color.Parse("#FFA882"), BarrierNumber = Color.Parse("#9CF3FF");
    static readonly Color DyingGlow = new(1, 0, 0, 0);
    static readonly AfterEffectsCurveFloat DyingAlpha = new([0, 4, 19], [0, 0.4f, 0]);

    [Layout] SideSprites friend = new();
    [Layout] SideSprites enemy = new();
    [Layout] Sprite? barSpriteDying = null;

    [Layout] Image backgroundImage = null!;
    [Layout] Image barrierBackgroundImage = null!;
    [Layout] Image mainBarImage = null!;
    [Layout] Graphic dyingEffectBar = null!;
    [Layout] Graphic dyingGlow = null!;

    /// <summary>Stands behind the gauge as long as somebody is about to fall.</summary>
    [Layout] SceneObject alarm = null!;

    [Layout] Bar hp = new();
    [Layout] Bar barrier = new();

    Sprite? hpBarSprite;
    float frame;
    bool dying;
    bool disposed;

    public int hpMax { get; private set; }

    public int hpGoal => hp.goal;

    public int barrierGoal => barrier.goal;

    public bool isDying => dying;

    public bool isBarrierDisplaying => barrier.shown > 0;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => disposed;

    public void Setup()
    {
        hp.number.EnableAutoResize(false);
        barrier.number.EnableAutoResize(false);
        barrier.number.SetColor(BarrierNumber);
    }

    public void OnNewCharacterSet(int hpMax, int currentHp, int currentBarrier, bool isAlly, bool dying)
    {
        this.hpMax = hpMax;
        hp.Reset(currentHp);
        barrier.Reset(currentBarrier);
        var side = isAlly ? friend : enemy;
        (backgroundImage.Sprite, barrierBackgroundImage.Sprite, hpBarSprite) = (side.background, side.barrierBackground, side.bar);
        this.dying = dying;
        SetDying(dying);
        foreach (var bar in (ReadOnlySpan<Bar>)[hp, barrier]) Show(bar);
        ShowBarrier();
    }

    /// <summary>The barrier takes what it can. Who endures a blow keeps one point.</summary>
    public void Damage(int delta, bool isEndured)
    {
        Debug.Assert(delta >= 0, "ダメージ値は正数しかできない");
        var rest = barrier.goal - delta;
        Set(rest < 0 ? Math.Max(hp.goal + rest, isEndured ? 1 : 0) : hp.goal, Math.Max(rest, 0));
    }

    public void Heal(int delta) => Set(hp.goal + delta, barrier.goal);

    public void GotBarrier(int delta) => Set(hp.goal, barrier.goal + delta);

    public void Set(int hp, int barrier)
    {
        this.hp.SetGoal(Math.Clamp(hp, 0, hpMax));
        this.barrier.SetGoal(Math.Clamp(barrier, 0, hpMax));
        SetDying(false);
        dying = BattleCoreCharacter.IsDying(this.hp.goal, hpMax);
        ShowAlarm();
        ShowBarrier();
    }

    /// <summary>The number's colour tells it only of those who came like this; the pulse goes on by itself.</summary>
    public void SetDying(bool dying)
    {
        if (dying) hp.number.SetColor(DyingNumber);
        else
        {
            hp.number.SetColor(Color.White);
            dyingGlow.Color = dyingEffectBar.Color = DyingGlow;
            frame = 0;
        }
        ShowAlarm();
    }

    public void ScaleBar(UiRect bar, float value) => bar.LocalScale = new Vector3(hpMax > 0 ? value / hpMax : 0, 1, 1);

    public void Dispose()
    {
        hp.number.Dispose();
        barrier.number.Dispose();
        disposed = true;
    }

    /// <summary>It is seen to break.</summary>
    void ShowBarrier()
    {
        var hasBarrier = barrier.goal > 0 || isBarrierDisplaying;
        barrierBackgroundImage.Object.Active = barrier.number.Object.Active = hasBarrier;
        hp.number.Rect.Y = hasBarrier ? NumberYWithBarrier : NumberY;
    }

    void ShowAlarm()
    {
        alarm.Active = dying;
        mainBarImage.Sprite = dying ? barSpriteDying : hpBarSprite;
    }

    /// <summary>The pictures that tell the sides apart.</summary>
    sealed class SideSprites
    {
        [Layout] public Sprite? background = null;
        [Layout] public Sprite? barrierBackground = null;
        [Layout] public Sprite? bar = null;
    }
}
