using System;
using Ardun.Util;
using Engine;
using Halvo.Util;

namespace Halvo.Models.Data;

/// <summary>When somebody says a line. The hours are those of the clock, the rest goes on in town or has just happened to the player.</summary>
public enum Occasion
{
    Always = 0,
    Morning = 1,
    Day = 2,
    Evening = 3,
    Night = 4,
    Monday = 5,
    Weekend = 6,
    Festival = 7,

    /// <summary>The factions fight. For the chats of the town, as is the next one.</summary>
    War = 8,

    /// <summary>They have just shaken hands.</summary>
    AfterWar = 9,
    Won = 11,
    Lost = 12,
    RankUp = 13,

    /// <summary>A won fight of a story.</summary>
    Story = 14,
}

public static class Occasions
{
    static Occasions() => EngineHost.Reset += static () => Latest = Occasion.Always;

    /// <summary>What the player comes home with; told once.</summary>
    public static Occasion Latest { get; set; }

    public static void Note(Battle.ResultType result, bool isRankUp)
    {
        if (isRankUp) Latest = Occasion.RankUp;
        else if (result == Battle.ResultType.Win) Latest = Occasion.Won;
        else if (result == Battle.ResultType.Lose) Latest = Occasion.Lost;
    }

    public static bool IsNow(this Occasion occasion) =>
        occasion == Occasion.Festival ? EventMasterData.Get(EventMasterData.Festival)?.IsOpen() == true : occasion.IsAt(DateTimeUtil.Now);

    /// <summary>As far as a clock can tell.</summary>
    public static bool IsAt(this Occasion occasion, DateTime now) => occasion switch
    {
        Occasion.Always => true,
        Occasion.Morning => now.Hour is >= 5 and < 11,
        Occasion.Day => now.Hour is >= 11 and < 17,
        Occasion.Evening => now.Hour is >= 17 and < 22,
        Occasion.Night => now.Hour is >= 22 or < 5,
        Occasion.Monday => now.DayOfWeek == DayOfWeek.Monday,
        Occasion.Weekend => now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday,
        _ => false,
    };
}
