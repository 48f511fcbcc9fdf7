using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// Hit points and barrier of a fighter, each with its number. What changes runs down the barrier first. Red and jagged means that somebody
/// is about to fall.
/// </summary>
public sealed class BattleTopAvatarHpGauge : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 30;
    const float NumberY = -7, NumberYWithBarrier = -19;
    const float BarrierSteps = 60;

    /// <summary>The numbers end here on both sides, or they would run into those of a neighbour.</summary>
    const float NumberEdge = 57;

    const float BarrierNumberScale = 0.74f;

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

    public void UpdatePerFrame(float deltaTime)
    {
        if (hpMax <= 0) return;
        if (dying) Pulse(deltaTime);
        if (barrier.current != barrier.goal)
        {
            barrier.Approach(hpMax / BarrierSteps);
            Show(barrier);
            ShowBarrier();
        }
        else if (hp.current != hp.goal)
        {
            hp.Approach(hpMax * deltaTime);
            Show(hp);
            ShowBarrier();
        }
    }

    /// <summary>It is seen to break.</summary>
    void ShowBarrier()
    {
        var hasBarrier = barrier.goal > 0 || isBarrierDisplaying;
        barrierBackgroundImage.Object.Active = barrier.number.Object.Active = hasBarrier;
        hp.number.Rect.Y = hasBarrier ? NumberYWithBarrier : NumberY;
        FitNumbers(hasBarrier);
    }

    /// <summary>They share a line, the barrier from the left and the hit points from the right; together they become narrower, never lower.</summary>
    void FitNumbers(bool hasBarrier)
    {
        var barrierWidth = hasBarrier ? barrier.number.shownWidth * BarrierNumberScale : 0;
        var part = Math.Min(1, 2 * NumberEdge / (hp.number.shownWidth + barrierWidth));
        hp.number.Rect.LocalScale = new Vector3(part, 1, 1);
        barrier.number.Rect.LocalScale = new Vector3(BarrierNumberScale * part, BarrierNumberScale, 1);
        barrier.number.Rect.X = barrierWidth * part - NumberEdge;
    }

    void ShowAlarm()
    {
        alarm.Active = dying;
        mainBarImage.Sprite = dying ? barSpriteDying : hpBarSprite;
    }

    void Pulse(float deltaTime)
    {
        frame += deltaTime * FrameRate;
        dyingGlow.Color = dyingEffectBar.Color = DyingGlow with { A = DyingAlpha.Get(frame) };
        frame %= DyingAlpha.duration;
    }

    /// <summary>What is lost runs out behind the bar; what is gained fills up before it.</summary>
    void Show(Bar bar)
    {
        ScaleBar(bar.isDamage ? bar.mainBar : bar.damageBar, bar.goal);
        ScaleBar(bar.isDamage ? bar.damageBar : bar.mainBar, bar.current);
        bar.number.SetValue(bar.shown);
    }

    /// <summary>The pictures that tell the sides apart.</summary>
    sealed class SideSprites
    {
        [Layout] public Sprite? background = null;
        [Layout] public Sprite? barrierBackground = null;
        [Layout] public Sprite? bar = null;
    }

    sealed class Bar
    {
        [Layout] public BattleSimpleNumber number = null!;
        [Layout] public UiRect mainBar = null!;
        [Layout] public UiRect damageBar = null!;

        public float current;
        public int goal;
        public bool isDamage;

        public int shown => (int)(current + 0.5f);

        public void Reset(int value) => (current, goal, isDamage) = (value, value, false);

        public void SetGoal(int value) => (isDamage, goal) = (value < goal, value);

        public void Approach(float step) => current = current < goal ? Math.Min(current + step, goal) : Math.Max(current - step, goal);
    }
}
