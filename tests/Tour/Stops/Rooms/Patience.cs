using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using World = Engine.World;

namespace Tour.Stops.Rooms;

/// <summary>Reads what is said, and taps on. What is refused leads back to where it can be tried again.</summary>
/// <param name="way">The buttons on the way in; what stands in a window comes before what lies behind it.</param>
sealed class Patience(Visitor visitor, params string[] way)
{
    /// <summary>Messages that were read.</summary>
    public int Words { get; set; }

    public void Until(string what, Func<bool> isThere, bool isLeaving = false) => visitor.WaitUntil(() =>
    {
        visitor.Wait(0.7f);
        var isAsked = Managers.Get<GeneralPopupManager>().popupCount > 0;
        // A word lies above the shield of the call that it is about.
        if (isAsked && Visitor.IsSeen("OkButton"))
        {
            Words++;
            visitor.Tap(Visitor.Find("OkButton")!);
            return false;
        }
        if (!isAsked && isThere()) return true;
        if (!isLeaving && Array.Find(way, Visitor.IsReady) is { } button) visitor.Tap(Visitor.Find(button)!);
        return false;
    }, what, 150);

    /// <summary>Out of a room, however often that fails.</summary>
    public void Leave(string what) => Until(what, () =>
    {
        if (World.Find<BattleMatchingScene>() == null) return Visitor.IsReady("JoinBattleButton") || Visitor.IsReady("JoinButton");
        visitor.Tap(40, 604);
        return false;
    }, isLeaving: true);
}
