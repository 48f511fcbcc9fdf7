using System;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleKnockOutDisplayManager
{
    /// <summary>One knock-out on its way: first the mark, then the soul.</summary>
    sealed class Watcher(BattleKnockOutDisplayManager manager, BattleKnockOutDisplay display, BattleCoreCharacter knockedOut, bool isFriendsPoint, UiRect goal, Action? onParticleArrived)
    {
        const float UiPlaneDistance = 20;

        public enum Status { Display = 0, Particle = 1, End = 2 }

        BattleKnockOutParticle? particle;

        public Status status { get; private set; }

        public void UpdatePerFrame(float deltaTime)
        {
            if (status == Status.Display && HasEnded) Emit();
            else if (status == Status.Particle) Fly(deltaTime);
        }

        /// <summary>The mark may serve the next one already.</summary>
        bool HasEnded => !display.playing || display.knockedOut != knockedOut;

        /// <summary>Waits for a soul that has arrived when all of them are in the air.</summary>
        void Emit()
        {
            particle = manager.GetUnusedParticle();
            if (particle == null) return;
            particle.Emit(BattleUtil.ToWorldPosition(knockedOut.position.x, knockedOut.position.y), manager.camera3d, goal, isFriendsPoint, 0);
            status = Status.Particle;
        }

        void Fly(float deltaTime)
        {
            particle!.UpdatePerFrame(out var justArrived, deltaTime, manager.camera2d, manager.camera3d, UiPlaneDistance);
            if (!justArrived) return;
            manager.ReturnParticle(particle);
            status = Status.End;
            onParticleArrived?.Invoke();
        }
    }
}
