using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// Plays for everybody who is no human: looks at every cell within reach, every card and every target, and takes what brings most.
/// </summary>
sealed class Tactician(Referee referee)
{
    const double LeastWorth = 10, Warned = 25, Pin = 30, Step = 2, TowardsFoe = 3;

    readonly Outlook outlook = new(referee);
    readonly Bout bout = referee.Bout;
    Battle.MovingRangeStatus[,]? range;

    /// <param name="second">Of the running order.</param>
    /// <param name="pin">Where the player wants to have it.</param>
    /// <param name="place">1 takes the best choice, 3 the third-best: that is how beginners play.</param>
    /// <param name="spared">An opponent whom it leaves to somebody else.</param>
    /// <returns>Null when there is nothing useful left.</returns>
    public Choice? Decide(Combatant who, double second, IntVector2? pin = null, int place = 1, Combatant? spared = null)
    {
        outlook.Spared = spared;
        var cells = Cells(who, second);
        var choices = Skills(who, cells, pin);
        if (choices.Count == 0) return Walk(who, cells, pin) ?? Leap(who, pin);
        choices.Sort((a, b) => b.Worth.CompareTo(a.Worth));
        return choices[Math.Min(place, choices.Count) - 1];
    }

    /// <summary>The best target for one certain card from where somebody stands; null when it reaches nobody.</summary>
    public Choice? Aim(Combatant who, HandCard card)
    {
        var skill = referee.Skill(card);
        return bout.Combatants.Where(target => target.IsActive && skill.InspectTargettabilityTo(who, target, referee.Board, out _))
            .Select(target => new Choice(who.Cell, card, target.Cell, outlook.Worth(who, card, skill, target.Cell))).MaxBy(choice => choice.Worth);
    }

    /// <summary>The own cell first.</summary>
    List<IntVector2> Cells(Combatant who, double second)
    {
        var cells = new List<IntVector2> { who.Cell };
        if (!who.CanMove(second)) return cells;
        range = referee.WalkingRange(who, range);
        for (var x = 0; x < range.GetLength(0); x++)
            for (var y = 0; y < range.GetLength(1); y++)
                if (range[x, y] == Battle.MovingRangeStatus.Movable)
                    cells.Add(new IntVector2(who.X + x - range.GetLength(0) / 2, who.Y + y - range.GetLength(1) / 2));
        return cells;
    }

    /// <summary>For each card and target the best place to play it from.</summary>
    List<Choice> Skills(Combatant who, List<IntVector2> cells, IntVector2? pin)
    {
        var best = new Dictionary<(HandCard, IntVector2), Choice>();
        var (home, targets) = (who.Cell, bout.Combatants.Where(other => other.IsActive).ToList());
        foreach (var card in who.Cards)
        {
            var skill = referee.Skill(card);
            if (skill.consumeAp > who.Ap || card.Wait > 0 || skill.ContainsEffect(Skill.EffectType.Move) || Hand.Of(who, card, skill) != Skill.AvailableType.Available) continue;
            foreach (var cell in cells)
            {
                var place = Place(who, home, cell, pin);
                who.Stand(cell);
                foreach (var target in targets)
                {
                    if (skill.isSelfTargeting ? target != who : !skill.InspectTargettabilityTo(who, target, referee.Board, out _)) continue;
                    var worth = outlook.Worth(who, card, skill, target.Cell);
                    if (worth < LeastWorth) continue;
                    var aim = (card, skill.isSelfTargeting ? home : target.Cell);
                    if (!best.TryGetValue(aim, out var known) || worth + place > known.Worth) best[aim] = new Choice(cell, card, target.Cell, worth + place);
                }
            }
            who.Stand(home);
        }
        return best.Values.ToList();
    }

    /// <summary>Towards the pin, else towards the nearest opponent, and out of marked cells.</summary>
    Choice? Walk(Combatant who, List<IntVector2> cells, IntVector2? pin) =>
        Nearer(who, cells, pin, 0) is { } best ? new Choice(best, null, best, 0) : null;

    /// <summary>When the legs still rest: a card that moves, if it brings far enough.</summary>
    Choice? Leap(Combatant who, IntVector2? pin)
    {
        foreach (var card in who.Cards)
        {
            var skill = referee.Skill(card);
            if (!skill.ContainsEffect(Skill.EffectType.Move) || skill.consumeAp > who.Ap || card.Wait > 0 || Hand.Of(who, card, skill) != Skill.AvailableType.Available) continue;
            var board = referee.Board;
            var cells = from x in Enumerable.Range(0, board.stageSizeX) from y in Enumerable.Range(0, board.stageSizeY) select new IntVector2(x, y);
            if (Nearer(who, cells.Where(cell => Reach.CanAim(board, who, skill, cell)), pin, TowardsFoe) is { } best) return new Choice(who.Cell, card, best, 0);
        }
        return null;
    }

    IntVector2? Nearer(Combatant who, IEnumerable<IntVector2> cells, IntVector2? pin, double least)
    {
        var goals = pin is { } wish ? [wish] : bout.Active(bout.Against(who.Side).Order).Select(foe => foe.Cell).ToList();
        if (goals.Count == 0) return null;
        var trail = new Trail(referee.Board, who, goals);
        double Worth(IntVector2 cell) => -TowardsFoe * trail.From(cell) - (IsWarned(who, cell) ? Warned : 0);
        var best = cells.Prepend(who.Cell).MaxBy(Worth);
        return Worth(best) > Worth(who.Cell) + least ? best : default(IntVector2?);
    }

    double Place(Combatant who, IntVector2 home, IntVector2 cell, IntVector2? pin) =>
        (cell == pin ? Pin : 0) - (IsWarned(who, cell) ? Warned : 0) - Step * Steps(home, cell);

    bool IsWarned(Combatant who, IntVector2 cell)
    {
        foreach (var foe in bout.Combatants)
            if (foe is { IsActive: true, Enemy.Warned: { } warned } && foe.Side != who.Side
                && referee.Master.Skills[warned].IsInTargetableRange(cell.x, cell.y, foe.X, foe.Y)) return true;
        return false;
    }

    static int Steps(IntVector2 a, IntVector2 b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);
}
