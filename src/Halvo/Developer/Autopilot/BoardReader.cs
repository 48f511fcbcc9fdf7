using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Finds what somebody would touch next who looks at the board: he strikes whom he can reach, else he goes nearer.</summary>
sealed class BoardReader
{
    /// <summary>Seconds without anything to do, after which the turn is given away.</summary>
    const float Patience = 4;

    /// <summary>Where the board can be touched, as shares of the screen: not below the bars and buttons.</summary>
    static readonly Area board = new(0.02f, 0.27f, 0.92f, 0.61f);

    (BattleLogic? Logic, int Turn) burst;
    double idleSince;

    public static BattleGameMaster? Battle => BattleScene.instance?.proceedManager?.gameMaster is { running: true } master ? master : null;

    public Vector2? Next(BattleGameMaster master)
    {
        if (World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true }) return ScreenFinger.Middle;
        var logic = master.logic;
        if (!logic.IsInMyOrderTime() || !logic.myCharacter!.IsActive() || logic.autoPlayEnabled || !master.IsAllActionCompleted(false)) idleSince = Time.Now;
        if (!logic.IsInMyOrderTime() || !logic.myCharacter!.IsActive() || logic.autoPlayEnabled) return null;
        var next = Strike(master) ?? Burst(logic) ?? Card() ?? Walk(master);
        if (next == null && Time.Now - idleSince > Patience && World.Find<BattleEndTurnButton>() is { isFocusable: true } end) next = PointerScript.PlaceOf(end.Object);
        if (next != null) idleSince = Time.Now;
        return next;
    }

    /// <summary>With a chosen card: whom it can reach, the weakest opponent first.</summary>
    static Vector2? Strike(BattleGameMaster master)
    {
        foreach (var target in master.playerController.players.Where(static player => player.IsInvokeButtonClickable()).OrderBy(player => master.logic.IsAlly(player.character)).ThenBy(static player => player.character.hp))
        {
            var place = BaseScene.instance!.camera2d.WorldToScreen(target.GetInvokeButtonWorldPosition());
            if (ScreenFinger.IsInSight(new Vector2(place.X, place.Y))) return new Vector2(place.X, place.Y);
        }
        return null;
    }

    Vector2? Burst(BattleLogic logic)
    {
        if (!logic.friendTeam!.isChainGaugeFull || logic.myCharacter!.hasRequestedBurstInCurrentOrder || burst.Equals((logic, logic.currentTurnNumber)) || World.Find<BattleChainButton>() is not { } chain) return null;
        burst = (logic, logic.currentTurnNumber);
        return PointerScript.PlaceOf(chain.Object);
    }

    static Vector2? Card() => World.FindAll<BattleSkillCard>().FirstOrDefault(static card => card.IsInvokable && card.Object.ActiveInHierarchy) is { } card ? PointerScript.PlaceOf(card.Object) : null;

    static Vector2? Walk(BattleGameMaster master)
    {
        var (logic, me) = (master.logic, master.logic.myCharacter!);
        if (!me.IsMoveGaugeFull(logic.secondsSinceOrderStart) || logic.GetIsMoveSealing(me, out _, out _)) return null;
        var foes = logic.enemyTeam!.GetActiveCharacters().Select(static foe => foe.position).ToList();
        if (foes.Count == 0) return null;
        int Far(IntVector2 cell) => foes.Min(foe => Math.Abs(foe.x - cell.x) + Math.Abs(foe.y - cell.y));
        var cells = master.actionButtonWindow.rangeViewController.EnumerateMovableCell().Where(cell => Far(cell) < Far(me.position) && IsTouchable(PlaceOf(master, cell))).ToList();
        return cells.Count > 0 ? PlaceOf(master, cells.MinBy(Far)) : null;
    }

    static bool IsTouchable(Vector2 place) => board.Contains(place / new Vector2(Screen.Width, Screen.Height));

    static Vector2 PlaceOf(BattleGameMaster master, IntVector2 cell)
    {
        var place = master.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(cell.x, cell.y));
        return new Vector2(place.X, place.Y);
    }
}
