/*
 * Keeps the score of the player's side, fetches the result when the battle is over, and finds
 * action point changes that a skill does not account for. UpdateScore takes totals from the server
 * and reports only the differences. End asks one of two services, depending on _isArena, and hands
 * the answer to onEnd; a failed request becomes a fatal error.
 */
using System.Linq;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo.BattleCore;

/// <summary>The own side's score, unexplained action points, and the end.</summary>
public sealed partial class BattleLogicGvg
{
    int _scoreTotal;

    public override int scoreTotal => _scoreTotal;

    public int scoreAttack { get; private set; }

    public int scoreHealHp { get; private set; }

    public int scoreSupport { get; private set; }

    public int scoreCombination { get; private set; }

    public override void OnEndBySkill() => End(null);

    /// <summary>It is over; the result is fetched.</summary>
    public void End(OrderCleanupInfoData? cleanupInfo)
    {
        // Set before the result is requested, so that RequestBurst sends nothing more while the
        // answer is on its way.
        isSettled = true;
        if (_isArena)
            BattleResultRequest.Ask(() => Services.Get<ArenaService>().BattlePostInfo(battleId), () => IsDisposed).OnCompleted(call =>
            {
                if (IsDisposed) return;
                if (call.Success) _callbacks!.onEnd!(null, call.Result);
                else Fail("ArenaService.BattlePostInfo failed in GvgLogic.End()");
            });
        else
            BattleResultRequest.Ask(() => Services.Get<BattlePostService>().Info(battleId), () => IsDisposed).OnCompleted(call =>
            {
                if (IsDisposed) return;
                if (call.Success) _callbacks!.onEnd!(call.Result, null);
                else Fail("PostService.Info failed in GvgLogic.End()");
            });

        void Fail(string what)
        {
            DebugUtil.ReportBug(what);
            isFatalError = true;
        }
    }

    void UpdateScore(BattleRoomScoreData? data, bool notify)
    {
        // Arena battles keep no score, so the values stay 0 there.
        if (data == null || _isArena) return;
        // The old values are kept to report differences. If the total goes from 500 to 620 and
        // attack from 300 to 420, onAddScore gets 120, 120, 0, 0, 0. A category missing in the
        // data keeps its old value and yields 0.
        var (total, attack, healHp, support, combination) = (_scoreTotal, scoreAttack, scoreHealHp, scoreSupport, scoreCombination);
        _scoreTotal = data.totalScore;
        foreach (var category in data.categoryScores)
            switch (category.scoreCategory)
            {
                case Battle.ScoreCategory.Attack: scoreAttack = category.score; break;
                case Battle.ScoreCategory.HealHp: scoreHealHp = category.score; break;
                case Battle.ScoreCategory.Combination: scoreCombination = category.score; break;
                case Battle.ScoreCategory.Support: scoreSupport = category.score; break;
            }
        if (notify) _callbacks!.onAddScore!(_scoreTotal - total, scoreAttack - attack, scoreHealHp - healHp, scoreSupport - support, scoreCombination - combination);
    }

    /// <summary>Points that neither the price of the skill nor a theft explains are shown when the skill is over.</summary>
    void CheckRevengeBonus(BattleCoreActionSkill coreAction, BattleRoomCurrentStateData friendRoom)
    {
        var skill = coreAction.data;
        foreach (var state in friendRoom.battleCharacters)
        {
            // Without a previously known amount there is nothing to compare with.
            if (!friendApTable.TryGetValue(state.id, out var known)) continue;
            var isPerformer = state.id == skill.battleCharacterId;
            var thefts = skill.effects.Where(effect => effect.skillEffectType == BattleCharacter.SkillEffectType.ApAbsorb).ToList();
            // Positive for a victim, negative for the performer who gained the points. Only the
            // last matching theft counts, so amounts of several are not added up.
            var absorption = thefts.FindLast(effect => effect.toBattleCharacterId == state.id)?.absorbApAmount ?? (isPerformer ? -(thefts.LastOrDefault()?.absorbApAmount ?? 0) : 0);
            // Adds back what is explained. A performer with 100 points who pays 30 and steals 10
            // should have 80: 80 - 100 + 30 - 10 = 0. With 95 the bonus is 15. A victim falling
            // from 50 to 40 gets 40 - 50 + 10 = 0.
            var bonus = state.currentAp - known + (isPerformer ? skill.skillData!.consumeAp : 0) + absorption;
            if (bonus != 0) coreAction.AddApDelta(FindCharacter(state.id)!, bonus);
        }
    }
}
