/*
 * Holds the steps that the leading program and the guest both walk, from entering a room to asking
 * for another fight, and the prefixes that mark the guest's lines. Each step waits through the
 * given visitor, so the game goes on meanwhile.
 */
using System.Collections.Generic;
using System.Globalization;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Battle;

namespace Tour.Together;

/// <summary>What both players do, each in his own program.</summary>
public static class Pair
{
    /// <summary>
    /// Guest writes these and Friend looks for them at the start of a line; neither may be the
    /// beginning of the other.
    /// </summary>
    public const string Answer = "=> ", Failure = "!! ";

    public static List<long> Party => MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.ArenaExhibition);

    public static UserArenaRankData Rank(Visitor visitor)
    {
        var info = Services.Get<ArenaService>().TopInfo();
        visitor.WaitUntil(() => info.IsCompleted, "the arena");
        // Result is read only after the wait; earlier it would block the thread that steps the
        // frames.
        return info.Result.currentUserArenaRank;
    }

    public static void Enter(Visitor visitor, ArenaTopScene.Wish wish)
    {
        ArenaTopScene.GoToMatching(wish);
        visitor.Await<ArenaMatchingScene>();
    }

    /// <returns>The battle and the player's side in it.</returns>
    public static string WaitForBoard(Visitor visitor, float seconds = 120)
    {
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", seconds);
        var logic = Thumb.Battle!.logic;
        // Two numbers with a blank between, such as "12 0"; callers split them to compare battle
        // and side.
        return string.Create(CultureInfo.InvariantCulture, $"{logic.battleId} {logic.friendTeam!.orderSequence}");
    }

    public static void PlayAgain(Visitor visitor)
    {
        // The condition acts as well as asks: it taps away each OkButton that stands before the
        // question, then gives the game half a second.
        visitor.WaitUntil(() =>
        {
            if (Visitor.IsReady("AgainButton")) return true;
            if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
            visitor.Wait(0.5f);
            return false;
        }, "the question for another fight", 90);
        visitor.Wait(1);
        visitor.Tap("AgainButton");
        visitor.Await<ArenaMatchingScene>(40);
    }
}
