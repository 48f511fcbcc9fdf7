using System;
using Engine;

namespace Halvo;

public sealed partial class BattleTopAvatarHpGauge
{
    const float BarrierSteps = 60;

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
        }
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
