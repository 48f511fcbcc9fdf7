using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a day of wars has come to.</summary>
sealed class SettledPhase
{
    public int Id { get; set; }
    public List<PhaseWarForScheduleData> Wars { get; set; } = [];
    public List<FactionRankData> Rankings { get; set; } = [];
}
