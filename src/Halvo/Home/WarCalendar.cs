using System;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks what comes next when a phase of the war ends or another day of the game begins. The answer knows a few days only, and somebody may leave his home open for longer.</summary>
public sealed class WarCalendar(Action<MapInfoResponse> onNews)
{
    int outlivedPhaseId;
    DateTime day;

    /// <summary>Once for each phase and each day.</summary>
    public void Follow(PhaseData? phase, DateTime now, CancellationToken token)
    {
        var (yesterday, isOver) = (day, phase != null && now > phase.endAt.AddSeconds(1) && outlivedPhaseId != phase.id);
        day = now.AddHours(-Const.changeDayDateTime.Hour).Date;
        if (isOver) outlivedPhaseId = phase!.id;
        if (isOver || yesterday != default && yesterday != day) Ask(token);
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
