using System;
using Engine;
using Halvo;
using Halvo.BattleCore;

namespace Tour.Stops.Battle;

/// <summary>Plays battles by taps alone, as somebody does who looks at the board: strikes whom he can reach, else goes nearer.</summary>
public sealed class Thumb(Visitor visitor)
{
    readonly BoardReader reader = new();

    /// <summary>Seconds that he looks and thinks before each deed.</summary>
    public float Thinks { get; init; }

    /// <summary>Called at the beginning of each own turn, before he does anything.</summary>
    public Action<BattleGameMaster>? Looks { get; init; }

    (BattleLogic? Logic, int Turn) seen;

    public static BattleGameMaster? Battle => BoardReader.Battle;

    /// <summary>Does one thing if there is anything to do.</summary>
    /// <returns>What was done.</returns>
    public string? Act()
    {
        if (PassPages()) return "go";
        if (Battle is not { logic: { } logic } master) return null;
        if (Looks != null && !seen.Equals((logic, logic.currentTurnNumber)) && logic.IsInMyOrderTime() && logic.myCharacter!.IsActive() && !logic.autoPlayEnabled)
        {
            seen = (logic, logic.currentTurnNumber);
            Looks(master);
            return "looks";
        }
        if (reader.Look(master) is not var (deed, place)) return null;
        visitor.Tap(place.X, place.Y);
        visitor.Wait(0.3f);
        return deed;
    }

    /// <summary>The page before a quest waits for a tap. What the last one has opened may be told over it.</summary>
    public bool PassPages()
    {
        if (World.Find<BattlePveStart>() is not { Object.ActiveInHierarchy: true }) return false;
        if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
        else visitor.Tap(568, 320);
        return true;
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
}
