using Halvo;
using Tour.Stops.Battle;
using Tour.Stops.Home;

namespace Tour.Stops.Arena;

/// <summary>Borrowed fighters: the offer beside the party, three wishes, one taken back, and the room.</summary>
public sealed class RentalStop : Stop
{
    public override string Name => "arena-rental";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        GameClock.Start(visitor);
        visitor.OpenArena();
        visitor.Tap("EntryButton");
        visitor.WaitUntil(static () => Visitor.IsReady("RentalButton"), "the offer");
        visitor.Wait(0.5f);
        visitor.Picture("offer");
        OpenHelpers(visitor);
        Wish(visitor, 149);
        Wish(visitor, 705);
        visitor.Picture("two");
        visitor.Tap(80, 145);
        visitor.Wait(0.5f);
        visitor.WaitForLoading();
        visitor.Picture("deck");
        visitor.Tap("CloseDeckButton");
        visitor.Wait(0.3f);
        Wish(visitor, 983);
        visitor.Wait(0.5f);
        visitor.Picture("asked");
        visitor.Tap("WishAgainButton");
        visitor.Wait(0.5f);
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("RentalButton"), "the party again");
        visitor.Wait(0.5f);
        visitor.WaitForLoading();
        visitor.Picture("back");
        OpenHelpers(visitor);
        Wish(visitor, 427);
        foreach (var x in new[] { 149, 705 })
        {
            visitor.Tap(x, 400);
            visitor.Wait(0.3f);
        }
        visitor.WaitUntil(static () => Visitor.IsReady("WishOkButton"), "the question");
        visitor.Tap("WishOkButton");
        visitor.Await<ArenaMatchingScene>();
        visitor.WaitUntil(static () => BattleScene.instance != null, "the battle", 60);
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
    }

    static void OpenHelpers(Visitor visitor)
    {
        visitor.Tap("RentalButton");
        visitor.WaitUntil(static () => Visitor.IsReady("WishButton"), "the helpers");
        visitor.Wait(1);
        visitor.WaitForLoading();
    }

    static void Wish(Visitor visitor, int cardCentre)
    {
        visitor.Tap(cardCentre + 56, 145);
        visitor.Wait(0.3f);
    }
}
