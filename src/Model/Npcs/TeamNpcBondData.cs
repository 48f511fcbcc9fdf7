using System;

namespace Halvo.Models.Data;

public class TeamNpcBondData
{
    public int teamId { get; set; }
    public int npcId { get; set; }
    public Devote.BondBoostStatus bondBoostStatus { get; set; }
    public int totalDevoteRuby { get; set; }
    public DateTime? bondBoostStartAt { get; set; }
    public DateTime? bondBoostEndAt { get; set; }
    public int? scoreBonusRate { get; set; }
}
