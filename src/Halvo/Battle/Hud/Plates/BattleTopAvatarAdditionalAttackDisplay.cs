using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Arrows beside somebody who will join in a neighbour's attack.</summary>
public sealed class BattleTopAvatarAdditionalAttackDisplay : Component, IUiComponent, IDisposable
{
    const float FrameRate = 30, ArrowX = 70;

    static readonly AfterEffectsCurveFloat
        X = new([0, 3, 5, 7, 9, 20], [0, 7, -10, 2, 0, 0]),
        ScaleShow = new([0, 2, 4], [0, 1.2f, 1]),
        ScaleHide = new([0, 3], [1, 0]);

    [Layout] BattleAdditionalAttackArrowAnimation leftArrow = null!;
    [Layout] BattleAdditionalAttackArrowAnimation rightArrow = null!;

    Arrow toLeft = null!, toRight = null!;

    public enum State { Idle = 0, Beginning = 1, Looping = 2, Ending = 3 }

    public bool IsDisposed { get; private set; }

    public void Setup() => (toLeft, toRight) = (new Arrow(leftArrow, 1), new Arrow(rightArrow, -1));

    public void SetActive(bool toLeftActive, bool toRightActive)
    {
        toLeft.SetActive(toLeftActive);
        toRight.SetActive(toRightActive);
    }

    /// <param name="end">Nothing is left to be seen.</param>
    public void UpdatePerFrame(out bool end, float deltaTime)
    {
        toLeft.Update(deltaTime);
        toRight.Update(deltaTime);
        end = toLeft.state == State.Idle && toRight.state == State.Idle;
    }

    public void Dispose() => IsDisposed = true;

    sealed class Arrow(BattleAdditionalAttackArrowAnimation animation, float side)
    {
        public State state;
        float frame;

        public void SetActive(bool active)
        {
            if (active == (state is State.Beginning or State.Looping)) return;
            if (!active && state == State.Idle) return;
            (state, frame) = (active ? State.Beginning : State.Ending, 0);
            if (active) Update(0);
        }

        public void Update(float deltaTime)
        {
            frame += deltaTime * FrameRate;
            switch (state)
            {
                case State.Idle:
                    animation.Object.Active = false;
                    break;
                case State.Beginning:
                    Scale(ScaleShow.Get(frame));
                    if (frame < ScaleShow.duration) break;
                    animation.Object.Active = true;
                    animation.Play();
                    (state, frame) = (State.Looping, 0);
                    break;
                case State.Looping:
                    animation.Rect.X = -side * ArrowX + X.GetLooped(frame);
                    break;
                case State.Ending:
                    Scale(ScaleHide.Get(frame));
                    if (frame < ScaleHide.duration) break;
                    animation.Object.Active = false;
                    state = State.Idle;
                    break;
                default:
                    throw new InvalidOperationException($"{state} is no state.");
            }
        }

        void Scale(float scale) => animation.Rect.LocalScale = new Vector3(side * scale, scale, 1);
    }
}
