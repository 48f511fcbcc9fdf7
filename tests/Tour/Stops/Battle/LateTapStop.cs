using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Battle;

/// <summary>While the player aims at somebody, a friend fells him. The tap that was meant for him must not become a walk into the free cell.</summary>
public sealed class LateTapStop : Stop
{
    const int Enough = 2, Most = 8;

    public override string Name => "battle-late-tap";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        GameClock.Start(visitor);
        var (seen, thumb) = (0, new Thumb(visitor));
        for (var battle = 0; battle < Most && seen < Enough; battle++)
        {
            visitor.StartOnline(isArena: true);
            visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
            while (Thumb.Battle is { logic.isSettled: false } master && seen < Enough)
                if (Aimed(master) is { } target && Fell(visitor, master, target.character.id) && TapLate(visitor, master, target)) seen++;
                else if (thumb.Act() == null) visitor.Wait(0.1f);
            visitor.Wait(1);
            if (seen < Enough) visitor.LeaveBattle();
        }
        if (seen < Enough) throw new TourException($"Only {seen} friends were quicker.");
    }

    static BattleGamePlayer? Aimed(BattleGameMaster master) => master.logic.IsInMyOrderTime() && master.actionButtonWindow.isAiming
        ? master.playerController.players.FirstOrDefault(player => player.IsInvokeButtonClickable() && !master.logic.IsAlly(player.character)) : null;

    /// <summary>All friends do what they like best: to strike somebody who has one hit point left.</summary>
    static bool Fell(Visitor visitor, BattleGameMaster master, long id) => visitor.Game!.Server!.Developer.Run(() =>
    {
        var world = visitor.Game.Server.World;
        var bout = world.Battles.Find(master.logic.battleId)!;
        var foe = bout.Find(id)!;
        (foe.Hp, foe.Barrier) = (1, 0);
        foe.Traits.Clear();
        foreach (var friend in bout.Active(bout.Order).Where(static one => one.IsBot).ToList())
        {
            (friend.Ap, friend.LastMoved, friend.Strength) = (10, -100, 9);
            if (foe.IsActive && !bout.IsClosed) new OnlineCourse(world, bout, world.Clock.Now).Decide(friend);
        }
        return !foe.IsActive && !bout.IsClosed;
    });

    /// <summary>The finger comes down where the button was, again and again.</summary>
    static bool TapLate(Visitor visitor, BattleGameMaster master, BattleGamePlayer target)
    {
        var place = BaseScene.instance!.camera2d.WorldToScreen(target.GetInvokeButtonWorldPosition());
        visitor.WaitUntil(() => !target.character.IsActive() || !master.logic.IsInMyOrderTime(), "his fall");
        if (!master.logic.IsInMyOrderTime() || master.logic.isSettled) return false;
        var cell = master.logic.myCharacter!.position;
        for (var i = 0; i < 4; i++)
        {
            visitor.Tap(place.X, place.Y);
            visitor.Wait(0.35f);
        }
        visitor.Wait(1);
        visitor.Picture("fallen");
        if (master.logic.myCharacter.position != cell) throw new TourException($"He has walked from {cell} to {master.logic.myCharacter.position}.");
        Console.WriteLine($"{target.character.name} fell; stayed at {cell}");
        return true;
    }
}
