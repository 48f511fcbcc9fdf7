using System;

namespace Halvo.Models.Data;

public partial class ArenaSeasonData : Identifiable
{
    public int id { get; set; }
    public int number { get; set; }
    public sbyte monthNumber { get; set; }
    public DateTime startAt { get; set; }
    public DateTime battleEndAt { get; set; }
}
