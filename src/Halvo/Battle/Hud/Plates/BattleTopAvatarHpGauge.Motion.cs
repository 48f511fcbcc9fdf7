using System;
using Engine;

namespace Halvo;

public sealed partial class BattleTopAvatarHpGauge
{
    const float BarrierSteps = 60;

    public void UpdatePerFrame(float deltaTime)
    {
        if (currentTweenState == TweenState.BarrierAndHpChanged)
        {
            if (barrier.shown != barrier.goal) StepBarrier();
            else if (hp.shown != hp.goal) StepHp(deltaTime);
            else SetTweenState(TweenState.Alternative, forceSet: true);
            return;
        }
        deltaTimeForAlternative += deltaTime;
        var next = currentGaugeType;
        if (deltaTimeForAlternative > ViewSeconds)
        {
            deltaTimeForAlternative = 0;
            next = currentGaugeType == GaugeType.Hp ? GaugeType.Barrier : GaugeType.Hp;
        }
        if (next == GaugeType.Hp || !isBarrierDisplaying) StepHp(deltaTime);
        else StepBarrier();
    }

    void StepHp(float deltaTime)
    {
        SetGaugeType(GaugeType.Hp, forceSet: false);
        if (hpMax <= 0) return;
        if (dying) Pulse(deltaTime);
        hp.Approach(hpMax * deltaTime);
        Show(hp);
    }

    void StepBarrier()
    {
        SetGaugeType(GaugeType.Barrier, forceSet: false);
        if (hpMax <= 0) return;
        barrier.Approach(hpMax / BarrierSteps);
        Show(barrier);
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
