using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class PhaseData : Identifiable, Term
{
    public int id { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public Season.TermNumber termNumber { get; set; }
    public int phaseNumber { get; set; }
    public bool isClosedPhaseWar { get; set; }
    public bool canExecutiveVote { get; set; }
    public List<DateTime> periodStartTimes { get; set; }
    public int periodMinutes { get; set; }
}
