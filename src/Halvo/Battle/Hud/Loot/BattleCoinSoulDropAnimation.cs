/*
 * Sprays coins and souls from one place and reports when each kind reaches its counter. Play sets
 * both sprays going; UpdatePerFrame moves them until no piece flies, then stops the whole drop.
 * The amounts are kept apart from the number of pieces, and stay readable after Stop, since the
 * caller adds them to its counters on arrival. Pieces are created on demand and kept for the next
 * Play.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Coins and souls that spray out of somebody who has fallen. More of them fly the more there is, but far fewer than that.</summary>
public sealed class BattleCoinSoulDropAnimation : Component, IUiComponent, IDisposable
{
    const float Radius = 0.6f, Speed = 10, MaxDelay = 4 / 30f;
    /// <summary>
    /// One soul counts like 15 coins when the pieces are worked out, so a single soul already shows
    /// two.
    /// </summary>
    const int SoulWeight = 15;

    [Layout] BattleCoinAnimation coinTemplate = null!;
    [Layout] BattleSoulAnimation soulTemplate = null!;
    [Layout] Canvas canvas = null!;

    readonly Spray<BattleCoinAnimation> coins = new();
    readonly Spray<BattleSoulAnimation> souls = new();

    public bool playing { get; private set; }

    public int coinCount => coins.amount;

    public int soulCount => souls.amount;

    public bool IsDisposed { get; private set; }

    public void Setup(Camera camera3d) => canvas.Camera = camera3d;

    public void Play(Vector3 worldPosition, Camera camera3d, int coinCount, int soulCount, int sortingOrder)
    {
        BaseScene.PlaySe("se_coin_soul");
        canvas.Order = sortingOrder;
        coins.Play(coinTemplate, Object, worldPosition, camera3d, coinCount, CalcPieces(coinCount));
        souls.Play(soulTemplate, Object, worldPosition, camera3d, soulCount, CalcPieces(soulCount * SoulWeight));
        playing = true;
    }

    /// <summary>The first of each kind that arrives brings the whole amount; an amount too small to be seen is there at once.</summary>
    public void UpdatePerFrame(out bool coinJustArrived, out bool soulJustArrived, float deltaTime, Camera camera3d, Vector3 coinGoal, Vector3 soulGoal)
    {
        Debug.Assert(playing, "This drop is not playing.");
        // Both sprays move in every frame, even when one of them has nothing left.
        var flying = coins.Update(out coinJustArrived, deltaTime, camera3d, coinGoal) + souls.Update(out soulJustArrived, deltaTime, camera3d, soulGoal);
        // A piece that ends in this frame still counts as flying, so the stop comes one frame
        // later. With no pieces at all it comes at the first update.
        if (flying == 0) Stop();
    }

    /// <summary>
    /// Also ends a drop in mid-flight; the next Play restarts the clocks of the pieces it uses.
    /// </summary>
    public void Stop()
    {
        coins.Stop();
        souls.Stop();
        playing = false;
    }

    public void Dispose()
    {
        Stop();
        IsDisposed = true;
    }

    /// <summary>
    /// The square of the decimal logarithm, rounded up: 10 gives 1, 11 gives 2, 100 gives 4. An
    /// amount of 1 gives 0 pieces, though there is something to count.
    /// </summary>
    static int CalcPieces(int amount) => amount < 1 ? 0 : (int)Math.Ceiling(Math.Pow(Math.Log10(amount), 2));

    /// <summary>All pieces of one kind; they are used again.</summary>
    sealed class Spray<T> where T : BattleDropFlyingObject
    {
        readonly List<T> pieces = [];
        /// <summary>
        /// How many pieces belong to the current play; the list may be longer after a bigger one.
        /// </summary>
        int used;
        /// <summary>
        /// Set from the start when the amount is zero, so that nothing is ever reported for it.
        /// </summary>
        bool hasArrived;

        public int amount { get; private set; }

        public void Play(T template, SceneObject parent, Vector3 place, Camera camera3d, int amount, int count)
        {
            (this.amount, used, hasArrived) = (amount, count, amount < 1);
            while (pieces.Count < count)
            {
                var piece = SceneObject.Instantiate(template, parent);
                piece.Setup();
                pieces.Add(piece);
            }
            // Goes over the whole list, to switch off pieces left from a bigger spray.
            for (var i = 0; i < pieces.Count; i++)
            {
                pieces[i].Object.Active = i < count;
                if (i >= count) continue;
                var offset = MathUtil.MakeRandomPointInCircleOnViewPerpendicularPlane(Radius, camera3d);
                // The offset is also the direction: a piece that starts farther out flies faster,
                // up to 0.6 * 10 = 6 units a second.
                pieces[i].Play(place + offset, offset * Speed, Rng.Range(0, MaxDelay));
            }
        }

        public int Update(out bool justArrived, float deltaTime, Camera camera3d, Vector3 goal)
        {
            // An amount without pieces, such as a single coin, arrives at the first update.
            justArrived = !hasArrived && used == 0;
            var flying = 0;
            for (var i = 0; i < used; i++)
            {
                if (!pieces[i].playing) continue;
                flying++;
                pieces[i].UpdatePerFrame(out var hasEnded, deltaTime, camera3d, goal);
                if (!hasEnded) continue;
                pieces[i].SetVisibility(false);
                // hasArrived changes only after the loop, so several pieces landing in one frame
                // still make one report, and later ones make none.
                justArrived |= !hasArrived;
            }
            hasArrived |= justArrived;
            return flying;
        }

        public void Stop()
        {
            for (var i = 0; i < used; i++) pieces[i].Object.Active = false;
        }
    }
}
