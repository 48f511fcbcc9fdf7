using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The wars of one phase: decided, running, or still to come.</summary>
sealed class SeasonSchedule() : GetCall("season/schedule")
{
    public override object Answer(Request request)
    {
        var (id, now) = (request.Input.Int("phase_id"), request.Now);
        if (request.World.WarHistory.Find(id) is { } settled) return new SeasonScheduleResponse { phaseWars = settled.Wars, fixedFactionRankings = settled.Rankings };
        var wars = FactionCalendar.Phase(now).id == id
            ? new Wars(request.World, now).Today.ConvertAll(war => new PhaseWarForScheduleData { id = war.id, spot = war.spot, defenseFactionId = war.defenseFactionId, entries = war.entries })
            : FactionCalendar.Phases(now).Exists(phase => phase.id == id && phase.startAt > now && phase.termNumber != Season.TermNumber.OffSeason) ? Wars.Coming(id) : [];
        return new SeasonScheduleResponse { phaseWars = wars, fixedFactionRankings = [] };
    }
}
