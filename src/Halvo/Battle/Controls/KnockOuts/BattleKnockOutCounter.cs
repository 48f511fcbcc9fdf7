/*
 * Keeps two rows of lamps and the score of each side. Setup makes the lamps and must come before
 * all else. A fall goes through OnWillKnockOut, which raises the score and hands out a lamp; the
 * caller gives that lamp back to OnParticleArrive, which lights it. Between the two calls the
 * score is ahead of what is lit. SetScores puts both in step again.
 */
using System;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Three lamps for each side's knock-outs. A fall reserves the next lamp at once; it lights up when the soul has flown to it.
/// </summary>
public sealed class BattleKnockOutCounter : Component, IUiComponent
{
    const int Lamps = 3;
    const float Pitch = -35;

    [Layout] BattleKnockOutCounterItem itemTemplate = null!;
    [Layout] BattleKnockOutHitEffect hitEffectTemplate = null!;
    [Layout] SceneObject friendRoot = null!;
    [Layout] SceneObject enemyRoot = null!;

    readonly BattleKnockOutCounterItem[] _friends = new BattleKnockOutCounterItem[Lamps];
    readonly BattleKnockOutCounterItem[] _enemies = new BattleKnockOutCounterItem[Lamps];
    BattleKnockOutHitEffect _hitEffect = null!;
    int _friendScore;
    int _enemyScore;

    public void Setup(int friendScore, int enemyScore)
    {
        for (var i = 0; i < Lamps; i++)
        {
            _friends[i] = Make(friendRoot, isFriendScore: true, i);
            _enemies[i] = Make(enemyRoot, isFriendScore: false, i);
        }
        SetScores(friendScore, enemyScore);
        _hitEffect = SceneObject.Instantiate(hitEffectTemplate, Object);
        _hitEffect.Object.Active = false;
    }

    public void SetScores(int friendScore, int enemyScore)
    {
        _friendScore = Light(_friends, friendScore);
        _enemyScore = Light(_enemies, enemyScore);
    }

    /// <summary>Somebody falls: the other side will score with this lamp.</summary>
    public void OnWillKnockOut(BattleCoreCharacter knockedOut, Battle.OrderSequence myOrderSequence, out BattleKnockOutCounterItem counterItem, out bool isFriendsPoint)
    {
        // The point belongs to the side that did not lose the character.
        isFriendsPoint = knockedOut.team.orderSequence != myOrderSequence;
        // The score rises at once, so two falls in quick succession get different lamps: from
        // score 1 they take lamps 1 and 2. A further fall gets lamp 2 again, as the index stops at
        // the last one.
        counterItem = isFriendsPoint ? _friends[Math.Min(Lamps - 1, _friendScore++)] : _enemies[Math.Min(Lamps - 1, _enemyScore++)];
    }

    public void OnParticleArrive(BattleKnockOutCounterItem item)
    {
        item.TurnToOn();
        _hitEffect.Object.Active = true;
        // One effect serves all lamps and moves to the latest, so a second arrival takes it away
        // from the first.
        _hitEffect.Object.SetParent(item.Object);
        _hitEffect.Play();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        foreach (var item in _friends) item.UpdatePerFrame(deltaTime);
        foreach (var item in _enemies) item.UpdatePerFrame(deltaTime);
    }

    BattleKnockOutCounterItem Make(SceneObject root, bool isFriendScore, int index)
    {
        var item = SceneObject.Instantiate(itemTemplate, root);
        item.Object.Active = true;
        // Puts the three lamps at 35, 0 and -35 from the template's place.
        item.Setup(isFriendScore, (index - 1) * Pitch);
        return item;
    }

    static int Light(BattleKnockOutCounterItem[] row, int score)
    {
        // A score of 5 lights three lamps and is stored as 3; a negative one lights none.
        var lit = Math.Clamp(score, 0, row.Length);
        for (var i = 0; i < row.Length; i++)
            if (i < lit) row[i].TurnToOn();
            else row[i].TurnToOff();
        return lit;
    }
}
