using Halvo;
using Halvo.Models.Data;
using Tour.Soak;
using Tour.Stops.App;
using World = Engine.World;

namespace Tour.Stops.Battle;

/// <summary>The program is killed in the middle of a battle. Started again, it leads back to where the battle stood: a quest, then one between players.</summary>
public sealed class ReturnStop : Stop
{
    const int Merit = 500;

    public override string Name => "battle-return";

    public override void Run(Visitor visitor)
    {
        visitor.StartQuest(201);
        GameClock.Start(visitor);
        FightAgain(visitor, "quest");
        visitor.PassResult();
        visitor.WaitUntil(static () => BattleWays.IsOver, "the way out", 60);
        visitor.WaitForScreen();

        var server = visitor.Game!.Server!;
        server.Developer.Run(() => server.World.Player(MyUserData.Instance!.user.id).Ranks.MeritPoint = Merit);
        visitor.StartOnline(isArena: false);
        FightAgain(visitor, "online");
        visitor.WaitUntil(() => World.Find<GeneralHeader>()!.isShowing() || visitor.PassPage(), "the result");
        if (World.Find<GeneralHeader>()!.meritPoint is var merit and not Merit) throw new TourException($"{merit} of {Merit} merit points are shown before those of the battle are counted.");
        visitor.LeaveBattle();
    }

    static void FightAgain(Visitor visitor, string name)
    {
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
        var thumb = new Thumb(visitor);
        visitor.WaitUntil(() => Thumb.Battle!.logic is { currentTurnNumber: > 1 } logic && logic.IsInMyOrderTime() || thumb.Act() == null && false, "the second turn", 200);
        visitor.Picture(name + "-before");
        var (id, turn) = (Thumb.Battle!.logic.battleId, Thumb.Battle.logic.currentTurnNumber);

        visitor.Restart();
        visitor.SkipToTitle();
        GameClock.Start(visitor);
        visitor.TapToStart();
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Picture(name + "-question");
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime(), "the battle", 60);
        visitor.Wait(1);
        visitor.Picture(name + "-after");
        var master = Thumb.Battle!;
        if (master.logic.battleId != id || master.logic.currentTurnNumber < turn) throw new TourException($"Battle {id} stood in turn {turn}, now {master.logic.battleId} in {master.logic.currentTurnNumber}.");
        if (Mirror.Compare(visitor.Game!.Server!, master) is { Length: > 0 } difference) throw new TourException(difference);
        thumb.Play(longest: 600);
    }
}
