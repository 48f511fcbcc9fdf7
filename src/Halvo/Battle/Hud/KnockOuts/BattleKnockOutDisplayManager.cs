/*
 * Runs the marks over fallen characters and the souls that may follow them. Setup builds one pool
 * of marks for bosses and one for the others; Play takes a mark and forgets it, while
 * PlayAndEmitParticle also adds a Watcher. UpdatePerFrame moves each Watcher from Display through
 * Particle to End, drops the finished ones and gives ended marks back. The souls are a fixed set
 * shared by the watchers, so one may have to wait for its turn.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Marks who falls, and lets the souls fly that count for somebody. An order ends only when all of them have arrived.</summary>
public sealed class BattleKnockOutDisplayManager : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float Height = 1.5f;

    [Layout] BattleKnockOutDisplay displayTemplate = null!;
    [Layout] BattleKnockOutDisplayBoss bossDisplayTemplate = null!;

    /// <summary>As many souls as can fly at once.</summary>
    [Layout] BattleKnockOutParticle[] particles = [];

    readonly List<Watcher> watchers = [];
    /// <summary>
    /// Null before Setup and after Dispose, which turns the playing and updating methods into
    /// no-ops.
    /// </summary>
    SceneObjectPoolManager<BattleKnockOutDisplay>? displays;
    SceneObjectPoolManager<BattleKnockOutDisplayBoss>? bossDisplays;
    Camera camera3d = null!;
    Camera camera2d = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    /// <summary>
    /// Must run before the first Play; the cameras stored here are also read by the watchers.
    /// </summary>
    public void Setup(Camera camera3d, Camera camera2d)
    {
        (this.camera3d, this.camera2d) = (camera3d, camera2d);
        displays = new(() => SceneObject.Instantiate(displayTemplate, Object));
        bossDisplays = new(() => SceneObject.Instantiate(bossDisplayTemplate, Object));
        foreach (var particle in particles) particle.Setup();
    }

    /// <summary>The mark alone.</summary>
    public void Play(BattleCoreCharacter knockedOut)
    {
        if (displays == null || bossDisplays == null) return;
        KnockOutMark mark = knockedOut.IsBoss() ? bossDisplays.Obtain() : displays.Obtain();
        mark.Play(Rect, knockedOut, camera3d, camera2d, Height);
    }

    /// <summary>
    /// Takes the common mark for bosses too, since a Watcher needs the knockedOut that only
    /// BattleKnockOutDisplay keeps. Without pools nothing is queued and onComplete is not called.
    /// </summary>
    public void PlayAndEmitParticle(BattleCoreCharacter knockedOut, bool isFriendsPoint, UiRect particleGoal, Action? onComplete)
    {
        if (displays == null) return;
        var mark = displays.Obtain();
        mark.Play(Rect, knockedOut, camera3d, camera2d, Height);
        watchers.Add(new Watcher(this, mark, knockedOut, isFriendsPoint, particleGoal, onComplete));
    }

    /// <summary>
    /// Watchers go first, so that they see a mark that has stopped before it returns to its pool.
    /// </summary>
    public void UpdatePerFrame(float deltaTime)
    {
        if (displays == null || bossDisplays == null) return;
        // Indexed, not foreach: a callback that orders another knock-out lengthens the list during
        // the loop, which would make an enumerator throw.
        for (var i = 0; i < watchers.Count; i++) watchers[i].UpdatePerFrame(deltaTime);
        // Backwards, so that a removal does not shift entries still to be checked.
        for (var i = watchers.Count - 1; i >= 0; i--)
            if (watchers[i].status == Watcher.Status.End) watchers.RemoveAt(i);
        ReturnEnded(bossDisplays);
        ReturnEnded(displays);
    }

    /// <summary>
    /// Marks from Play are not counted. A Watcher is still in the list while its own callback runs,
    /// so this turns true only after the removal in UpdatePerFrame.
    /// </summary>
    public bool IsAllCompleted() => watchers.Count == 0;

    /// <summary>Null while all of them fly.</summary>
    public BattleKnockOutParticle? GetUnusedParticle()
    {
        // The Active flag of the object doubles as the sign that a soul is taken; it is set here
        // at once, so the next caller gets another one.
        foreach (var particle in particles)
        {
            if (particle.Object.Active) continue;
            particle.Object.Active = true;
            return particle;
        }
        return null;
    }

    /// <summary>
    /// Called when the head arrives, so what is left of the tail goes with the object.
    /// </summary>
    public void ReturnParticle(BattleKnockOutParticle particle) => particle.Object.Active = false;

    public void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        // Orders still open are dropped without their callbacks.
        displays?.Shutdown();
        bossDisplays?.Shutdown();
        (displays, bossDisplays) = (null, null);
        foreach (var particle in particles) particle.Dispose();
        watchers.Clear();
    }

    static void ReturnEnded<T>(SceneObjectPoolManager<T> pool) where T : KnockOutMark
    {
        // Backwards, because a returned mark leaves usingItems.
        for (var i = pool.usingItems.Count - 1; i >= 0; i--)
            if (!pool.usingItems[i].playing) pool.Return(pool.usingItems[i]);
    }

    /// <summary>One knock-out on its way: first the mark, then the soul.</summary>
    sealed class Watcher(BattleKnockOutDisplayManager manager, BattleKnockOutDisplay display, BattleCoreCharacter knockedOut, bool isFriendsPoint, UiRect goal, Action? onParticleArrived)
    {
        const float UiPlaneDistance = 20;

        /// <summary>
        /// Runs only forwards; End is what lets the manager remove the watcher.
        /// </summary>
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
            // The status stays Display, so the next frame tries again.
            if (particle == null) return;
            // The soul starts where the character stands now, not where the mark was placed. Its
            // first step comes with the next update.
            particle.Emit(BattleUtil.ToWorldPosition(knockedOut.position.x, knockedOut.position.y), manager.camera3d, goal, isFriendsPoint, 0);
            status = Status.Particle;
        }

        void Fly(float deltaTime)
        {
            particle!.UpdatePerFrame(out var justArrived, deltaTime, manager.camera2d, manager.camera3d, UiPlaneDistance);
            if (!justArrived) return;
            // Soul and status are settled before the callback, so that an order placed there can
            // already find this soul free.
            manager.ReturnParticle(particle);
            status = Status.End;
            onParticleArrived?.Invoke();
        }
    }
}
