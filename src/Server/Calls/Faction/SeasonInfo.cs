using Halvo.Models.Data;

namespace Halvo.Server;

sealed class SeasonInfo() : GetCall("season/info")
{
    public override object Answer(Request request)
    {
        var now = request.Now;
        return new SeasonInfoResponse
        {
            season = FactionCalendar.Season(now),
            phases = FactionCalendar.Phases(now),
            nextSeason = FactionCalendar.NextSeason(now),
            nextSeasonPhases = FactionCalendar.IsOffSeason(now) ? FactionCalendar.Phases(now.Date.AddHours(1)) : [],
        };
    }
}
