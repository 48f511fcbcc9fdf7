/*
 * Shapes the answers for news, the season schedule and event details.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class NewsListResponse
{
    public List<NewsData> newsList { get; set; }
}

public class SeasonScheduleResponse
{
    public List<PhaseWarForScheduleData> phaseWars { get; set; }
    public List<FactionRankData> fixedFactionRankings { get; set; }
}

public class EventInfoResponse
{
    /// <summary>
    /// Kept as raw text; nothing here parses it.
    /// </summary>
    public string parameters { get; set; }
}

public class ScheduleData
{
    public string ResultObject { get; set; }
    public ResponseErrorData errorData { get; set; }
}

/// <summary>
/// Differs from ScheduleData in the type of its error data.
/// </summary>
public class SchedulesData
{
    public string ResultObject { get; set; }
    public ErrorData errorData { get; set; }
}
