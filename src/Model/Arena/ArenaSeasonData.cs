using System;
using Halvo.Util;

namespace Halvo.Models.Data;

public class ArenaSeasonData : Identifiable
{
    public int id { get; set; }
    public int number { get; set; }
    public sbyte monthNumber { get; set; }
    public DateTime startAt { get; set; }
    public DateTime battleEndAt { get; set; }

    public bool IsOpen(DateTime now) => now.Between(startAt, battleEndAt);
}
