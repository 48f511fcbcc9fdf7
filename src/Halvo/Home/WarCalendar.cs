using System;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks what comes next when a phase of the war ends. The answer knows a few days only, and somebody may leave his home open for longer.</summary>
public sealed class WarCalendar(Action<MapInfoResponse> onNews)
{
    int outlivedPhaseId;

    /// <summary>Once for each phase.</summary>
    public void Follow(PhaseData? phase, DateTime now, CancellationToken token)
    {
        if (phase == null || now <= phase.endAt.AddSeconds(1) || outlivedPhaseId == phase.id) return;
        outlivedPhaseId = phase.id;
        Ask(token);
    }

    void Ask(CancellationToken token)
    {
        var fetch = Services.Get<MapService>().Info(token);
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success && fetch.Result is { } news) onNews(news);
        });
    }
}
