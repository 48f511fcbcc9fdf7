/*
 * Holds plain records of a season, whose start may be missing, and of a faction's rank and flag
 * total.
 */
using System;

namespace Halvo.Models.Data;

public class SeasonData : Identifiable
{
    public int id { get; set; }
    public int number { get; set; }
    public string name { get; set; }
    public DateTime? startAt { get; set; }
}

public class SeasonFactionData : Identifiable
{
    public int id { get; set; }
    public int rank { get; set; }
    public int totalFlagCount { get; set; }
}
