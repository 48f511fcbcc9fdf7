using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.BattleCore;

namespace Tour.Stops.Battle;

/// <summary>Plays battles by taps alone, as somebody does who looks at the board: strikes whom he can reach, else goes nearer.</summary>
public sealed class Thumb(Visitor visitor)
{
    /// <summary>Where the board can be touched: not below the bars and buttons.</summary>
    static readonly Area board = new(24, 170, 1040, 390);

    /// <summary>Seconds that he looks and thinks before each deed.</summary>
    public float Thinks { get; init; }

    /// <summary>Called at the beginning of each own turn, before he does anything.</summary>
    public Action<BattleGameMaster>? Looks { get; init; }

    (BattleLogic? Logic, int Turn) burst, seen;

    /// <summary>Cards taken up in this turn since the last blow: some have nobody to be played on.</summary>
    (int Turn, List<BattleSkillCard> Cards) tried = (0, []);

    public static BattleGameMaster? Battle => BattleScene.instance?.proceedManager?.gameMaster is { running: true } master ? master : null;

    /// <summary>Does one thing if there is anything to do.</summary>
    /// <returns>What was done.</returns>
    public string? Act()
    {
        if (PassPages()) return "go";
        if (Battle is not { logic: { } logic } master || !logic.IsInMyOrderTime() || !logic.myCharacter!.IsActive() || logic.autoPlayEnabled) return null;
        if (Looks != null && !seen.Equals((logic, logic.currentTurnNumber)))
        {
            seen = (logic, logic.currentTurnNumber);
            Looks(master);
            return "looks";
        }
        if (tried.Turn != logic.currentTurnNumber) tried = (logic.currentTurnNumber, []);
        if (Strike(master) is { } struck)
        {
            tried.Cards.Clear();
            return struck;
        }
        if (logic.friendTeam!.isChainGaugeFull && !logic.myCharacter.hasRequestedBurstInCurrentOrder && World.Find<BattleChainButton>() is { } chain && !burst.Equals((logic, logic.currentTurnNumber)))
        {
            burst = (logic, logic.currentTurnNumber);
            visitor.Tap(chain.Object);
            return "chain burst";
        }
        if (World.FindAll<BattleSkillCard>().FirstOrDefault(card => card.IsInvokable && card.Object.ActiveInHierarchy && tried.Cards.Count(one => one == card) < 3) is { } card)
        {
            tried.Cards.Add(card);
            var name = card.skill!.name;
            visitor.Tap(card.Object);
            visitor.Wait(0.3f);
            return $"card {name}";
        }
        return Walk(master);
    }

    /// <summary>The page before a quest waits for a tap. What the last one has opened may be told over it.</summary>
    public bool PassPages()
    {
        if (World.Find<BattlePveStart>() is not { Object.ActiveInHierarchy: true }) return false;
        if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
        else visitor.Tap(568, 320);
        return true;
    }

    /// <summary>With a chosen card: first the target, then the blow.</summary>
    string? Strike(BattleGameMaster master)
    {
        var targets = master.playerController.players.Where(static player => player.IsInvokeButtonClickable()).OrderBy(player => master.logic.IsAlly(player.character)).ThenBy(static player => player.character.hp);
        foreach (var target in targets)
        {
            var place = BaseScene.instance!.camera2d.WorldToScreen(target.GetInvokeButtonWorldPosition());
            if (place.X is < 0 or > 1136 || place.Y is < 0 or > 640) continue;
            var name = target.character.name;
            visitor.Tap(place.X, place.Y);
            visitor.Wait(0.2f);
            return $"at {name}";
        }
        return null;
    }

    /// <summary>Plays until the battle is over.</summary>
    public void Play(Action<string>? tell = null, float longest = 600)
    {
        var (began, idleSince) = (Time.Now, Time.Now);
        while (Battle is { logic.isSettled: false } master)
        {
            if (Time.Now - began > longest) throw new TourException($"The battle takes longer than {longest} s: turn {master.logic.currentTurnNumber}.\n{master.DumpActions()}");
            if (Act() is { } deed)
            {
                tell?.Invoke($"{Time.Now:0.0} turn {master.logic.currentTurnNumber}: {deed}");
                visitor.Wait(Thinks);
                idleSince = Time.Now;
            }
            else visitor.Wait(0.1f);
            // The friends may have something left to do.
            if (!master.logic.IsInMyOrderTime() || !master.IsAllActionCompleted(false)) idleSince = Time.Now;
            else if (Time.Now - idleSince > 4 && World.Find<BattleEndTurnButton>() is { isFocusable: true } end)
            {
                visitor.Tap(end.Object);
                tell?.Invoke("end of turn");
                idleSince = Time.Now;
            }
        }
    }

    string? Walk(BattleGameMaster master)
    {
        var (logic, me) = (master.logic, master.logic.myCharacter!);
        if (!me.IsMoveGaugeFull(logic.secondsSinceOrderStart) || logic.GetIsMoveSealing(me, out _, out _)) return null;
        var foes = logic.enemyTeam!.GetActiveCharacters().Select(static foe => foe.position).ToList();
        if (foes.Count == 0) return null;
        int Far(IntVector2 cell) => foes.Min(foe => Math.Abs(foe.x - cell.x) + Math.Abs(foe.y - cell.y));
        var cells = master.actionButtonWindow.rangeViewController.EnumerateMovableCell().Where(cell => Far(cell) < Far(me.position) && board.Contains(PlaceOf(master, cell))).ToList();
        if (cells.Count == 0) return null;
        var best = cells.MinBy(Far);
        var place = PlaceOf(master, best);
        visitor.Tap(place.X, place.Y);
        visitor.Wait(0.3f);
        return $"to {best.x},{best.y}";
    }

    static Vector2 PlaceOf(BattleGameMaster master, IntVector2 cell)
    {
        var place = master.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(cell.x, cell.y));
        return new Vector2(place.X, place.Y);
    }
}
