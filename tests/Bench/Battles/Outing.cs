using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;

namespace Bench;

/// <summary>One fight in a quest. The player plays the leader in a certain way, the computer his friends.</summary>
sealed class Outing(Master master, Bout bout, string way, int seed)
{
    const int Plans = 40, MostPlace = 4, OrderSeconds = 40, Pause = 4, Victory = 100;

    static readonly DateTime Now = new(2024, 1, 3, 12, 0, 0);

    readonly Dice dice = new(seed);

    public bool IsWon => bout.Quest!.IsCleared == true;

    public int Turns => bout.Turn;

    /// <summary>How many friends stand beside an opponent after their first step.</summary>
    public int Near()
    {
        var referee = new Referee(master, dice, bout, Now);
        var foes = bout.Active(Battle.OrderSequence.Second).Select(foe => foe.Cell).ToList();
        return Party.Count(who => Cells(bout).Any(cell => referee.CanReach(who, cell) && foes.Exists(foe => Board.Distance(foe, cell) == 1)));
    }

    /// <summary>For the victory, for friends who all stand, for haste.</summary>
    public int Stars(int goal) => !IsWon ? 0 : 1 + (Party.All(who => who.IsActive) ? 1 : 0) + (bout.Turn <= goal ? 1 : 0);

    List<IntVector2> Cells(Bout bout)
    {
        var board = new Board(bout, master.Stages[bout.StageId]);
        return [.. from x in Enumerable.Range(0, board.stageSizeX) from y in Enumerable.Range(0, board.stageSizeY) select new IntVector2(x, y)];
    }

    IEnumerable<Combatant> Party => bout.Combatants.Where(who => who.Enemy == null);

    public void Run(int mostTurns)
    {
        var course = new QuestCourse(master, dice, bout, Now);
        while (!bout.IsClosed && bout.Turn <= mostTurns)
        {
            if (way == "auto") course.PlayForParty(1, []);
            else Play(bout, course, way == "thinks" ? Best() : 0);
            if (!bout.IsClosed) course.Proceed();
        }
    }

    /// <summary>Goes through the order in his head, each time a little differently, looks two answers ahead, and takes what ends best.</summary>
    int Best()
    {
        var now = Json.Write(bout);
        return Enumerable.Range(0, Plans).MaxBy(plan =>
        {
            var thought = Json.Read<Bout>(now)!;
            var course = new QuestCourse(master, new Dice(plan), thought, Now);
            foreach (var next in new[] { plan, 0 })
            {
                if (!thought.IsClosed) Play(thought, course, next);
                if (!thought.IsClosed) course.Proceed();
            }
            return Worth(thought);
        });
    }

    static double Worth(Bout bout)
    {
        var worth = bout.Combatants.Sum(who => (who.Enemy != null ? -1.5 : who.IsLeader ? 2 : 1) * (who.Status == BattleCharacter.Status.KnockedOut ? 0 : 0.5 + (double)who.Vigour / who.MaxHp));
        return worth + (!bout.IsClosed ? 0 : bout.Quest!.IsCleared == true ? Victory - bout.Turn : -Victory);
    }

    void Play(Bout bout, QuestCourse course, int plan)
    {
        var mood = new Dice(plan);
        var wish = plan % 2 == 1 ? mood.Pick(Cells(bout)) : default(IntVector2?);
        for (var second = 2; second < OrderSeconds && !bout.IsClosed && bout.HasActive(Battle.OrderSequence.Second); second += Pause)
        {
            course.Burst(second);
            var hasActed = false;
            foreach (var fighter in bout.Active(Battle.OrderSequence.First).ToList())
                if (!bout.IsClosed && fighter.IsActive)
                    hasActed |= !fighter.IsLeader ? course.Decide(fighter, second, null).Actions.Count > 0
                        : way == "thinks" ? course.Decide(fighter, second, wish, plan == 0 || mood.Chance(50) ? 1 : 1 + mood.Roll(MostPlace)).Actions.Count > 0
                        : way != "nothing" && Simply(bout, course, fighter, second);
            if (!hasActed && second > 10) break;
        }
    }

    /// <summary>The strongest attack that reaches anybody, else a step towards the nearest opponent. By chance: any card, any step.</summary>
    bool Simply(Bout bout, QuestCourse course, Combatant who, int second)
    {
        var (board, cells) = (new Board(bout, master.Stages[bout.StageId]), Cells(bout));
        var options = (from card in who.Cards
                       let skill = master.Skills[card.SkillId]
                       where card.Wait == 0 && skill.consumeAp <= who.Ap && Hand.Of(who, card, skill) == Skill.AvailableType.Available
                       from cell in cells
                       where Reach.CanAim(board, who, skill, cell) && (way == "random" || skill.attackCount > 0 && board.At(cell)?.Side != who.Side)
                       select (card, cell)).ToList();
        if (options.Count == 0 || way == "random" && dice.Chance(50)) return Walk(bout, course, who, second);
        var (chosen, aim) = way == "random" ? dice.Pick(options) : options.MaxBy(static option => option.card.Value ?? 0);
        course.Play(who, chosen, second, aim, continuesCombo: true);
        return true;
    }

    bool Walk(Bout bout, QuestCourse course, Combatant who, int second)
    {
        if (!who.CanMove(second)) return false;
        var foes = bout.Active(Battle.OrderSequence.Second).Select(static foe => foe.Cell).ToList();
        int Far(IntVector2 cell) => foes.Min(foe => Math.Abs(foe.x - cell.x) + Math.Abs(foe.y - cell.y));
        var referee = new Referee(master, dice, bout, Now);
        var cells = Cells(bout).Where(cell => referee.CanReach(who, cell)).ToList();
        if (cells.Count == 0) return false;
        var next = way == "random" ? dice.Pick(cells) : cells.MinBy(Far);
        if (way != "random" && Far(next) >= Far(who.Cell)) return false;
        course.Move(who, second, next);
        return true;
    }
}
