/*
 * Follows hit points and a barrier through damage, healing and new barriers. Each method changes
 * the struct it is called on and returns a copy, so in a chain only the first call reaches the
 * variable itself, unless the result is assigned back.
 */
using System;

namespace Halvo;

public abstract partial class SkillMotionData
{
    public enum BarrierStatus { None = 0, Invoke = 1, Broke = 2 }

    /// <summary>Hit points behind a barrier, which takes damage first. Tells what became of the barrier.</summary>
    public struct HitPoint(int hp, int barrier)
    {
        public int hp = hp;
        public int barrier = barrier;
        public BarrierStatus barrierStatus = barrier > 0 ? BarrierStatus.Invoke : BarrierStatus.None;

        public HitPoint Damage(int deltaDamage, bool isEndured)
        {
            var hadBarrier = barrier > 0;
            // What falls below zero goes on to hp: 10 hp and barrier 3 with damage 5 give barrier
            // -2, so hp 8, barrier 0 and Broke.
            barrier -= Math.Abs(deltaDamage);
            if (barrier < 0)
            {
                hp = Math.Max(hp + barrier, isEndured ? 1 : 0);
                barrier = 0;
            }
            barrierStatus = !hadBarrier ? BarrierStatus.None : barrier > 0 ? BarrierStatus.Invoke : BarrierStatus.Broke;
            return this;
        }

        public HitPoint Heal(int gotHp)
        {
            hp += gotHp;
            return this;
        }

        public HitPoint GotBarrier(int gotBarrier)
        {
            barrier += gotBarrier;
            if (barrier >= 1) barrierStatus = BarrierStatus.Invoke;
            return this;
        }
    }
}
