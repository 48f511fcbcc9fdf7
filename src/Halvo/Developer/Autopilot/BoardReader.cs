using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Finds what somebody would touch next who looks at the board: he strikes whom he can reach, else he goes nearer.</summary>
public sealed class BoardReader
{
    /// <summary>Seconds without anything to do, after which the turn is given away.</summary>
    const float Patience = 4;

    /// <summary>So often a card is taken up in a turn without a blow: some have nobody to be played on.</summary>
    const int MostTries = 3;

    /// <summary>Where the board can be touched, as shares of the screen: not below the bars and buttons.</summary>
    static readonly Area board = new(0.02f, 0.27f, 0.92f, 0.61f);

    readonly List<BattleSkillCard> tried = [];
    (BattleLogic? Logic, int Turn) burst, triedIn;
    double idleSince;

    public static BattleGameMaster? Battle => BattleScene.instance?.proceedManager?.gameMaster is { running: true } master ? master : null;

    /// <summary>Also past the page before a quest, and to the end of the turn.</summary>
    public Vector2? Next(BattleGameMaster master)
    {
        if (World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true }) return ScreenFinger.Middle;
        var canAct = CanAct(master.logic);
        if (!canAct || !master.IsAllActionCompleted(false)) idleSince = Time.Now;
        if (!canAct) return null;
        var next = Look(master)?.Place;
        if (next == null && Time.Now - idleSince > Patience && World.Find<BattleEndTurnButton>() is { isFocusable: true } end) next = PointerScript.PlaceOf(end.Object);
        if (next != null) idleSince = Time.Now;
        return next;
    }

    /// <returns>What he would do, and where he taps for it.</returns>
    public (string Deed, Vector2 Place)? Look(BattleGameMaster master)
    {
        var logic = master.logic;
        if (!CanAct(logic)) return null;
        if (!triedIn.Equals((logic, logic.currentTurnNumber)))
        {
            tried.Clear();
            triedIn = (logic, logic.currentTurnNumber);
        }
        return Strike(master) ?? Burst(logic) ?? Card() ?? Walk(master);
    }

    static bool CanAct(BattleLogic logic) => logic.IsInMyOrderTime() && logic.myCharacter!.IsActive() && !logic.autoPlayEnabled;

    /// <summary>With a chosen card: whom it can reach, the weakest opponent first.</summary>
    (string, Vector2)? Strike(BattleGameMaster master)
    {
        foreach (var target in master.playerController.players.Where(static player => player.IsInvokeButtonClickable()).OrderBy(player => master.logic.IsAlly(player.character)).ThenBy(static player => player.character.hp))
        {
            var place = BaseScene.instance!.camera2d.WorldToScreen(target.GetInvokeButtonWorldPosition());
            if (!ScreenFinger.IsInSight(new Vector2(place.X, place.Y))) continue;
            tried.Clear();
            return ($"at {target.character.name}", new Vector2(place.X, place.Y));
        }
        return null;
    }

    (string, Vector2)? Burst(BattleLogic logic)
    {
        if (!logic.friendTeam!.isChainGaugeFull || logic.myCharacter!.hasRequestedBurstInCurrentOrder || burst.Equals((logic, logic.currentTurnNumber)) || World.Find<BattleChainButton>() is not { } chain) return null;
        burst = (logic, logic.currentTurnNumber);
        return ("chain burst", PointerScript.PlaceOf(chain.Object));
    }

    (string, Vector2)? Card()
    {
        if (World.FindAll<BattleSkillCard>().FirstOrDefault(card => card.IsInvokable && card.Object.ActiveInHierarchy && tried.Count(one => one == card) < MostTries) is not { } card) return null;
        tried.Add(card);
        return ($"card {card.skill!.name}", PointerScript.PlaceOf(card.Object));
    }

    static (string, Vector2)? Walk(BattleGameMaster master)
    {
        var (logic, me) = (master.logic, master.logic.myCharacter!);
        if (!me.IsMoveGaugeFull(logic.secondsSinceOrderStart) || logic.GetIsMoveSealing(me, out _, out _)) return null;
        var foes = logic.enemyTeam!.GetActiveCharacters().Select(static foe => foe.position).ToList();
        if (foes.Count == 0) return null;
        int Far(IntVector2 cell) => foes.Min(foe => Math.Abs(foe.x - cell.x) + Math.Abs(foe.y - cell.y));
        var cells = master.actionButtonWindow.rangeViewController.EnumerateMovableCell().Where(cell => Far(cell) < Far(me.position) && IsTouchable(PlaceOf(master, cell))).ToList();
        if (cells.Count == 0) return null;
        var best = cells.MinBy(Far);
        return ($"to {best.x},{best.y}", PlaceOf(master, best));
    }

    static bool IsTouchable(Vector2 place) => board.Contains(place / new Vector2(Screen.Width, Screen.Height));

    static Vector2 PlaceOf(BattleGameMaster master, IntVector2 cell)
    {
        var place = master.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(cell.x, cell.y));
        return new Vector2(place.X, place.Y);
    }
}
