using System;
using System.Collections.Generic;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class EventInfo() : PostCall("event/info")
{
    const int LastDays = 3;

    public override object Answer(Request request)
    {
        var id = request.Input.Int("event_master_id");
        var row = request.Master.Document.eventMasters.Find(row => row.id == id) ?? throw Refusal.Malformed();
        // It is announced before it begins.
        if (request.Now > row.endAt || request.Now < (row.teaserStartAt ?? row.startAt)) throw new Refusal(Error.EventOver);
        var written = request.Master.World.eventPages.Find(page => page.eventMasterId == id)?.parameters;
        var parameters = written == null ? [] : Json.Read<Dictionary<string, string>>(written)!;
        AddTimes(parameters, row, request.Now);
        return new EventInfoResponse { parameters = Json.Write(parameters) };
    }

    /// <summary>What a page counts down to: the beginning while it is announced, then the end.</summary>
    static void AddTimes(Dictionary<string, string> parameters, EventMasterData row, DateTime now)
    {
        parameters["start_at"] = Write(row.startAt);
        parameters["end_at"] = Write(row.endAt);
        parameters["first_days_end_at"] = Write(row.startAt.AddDays(LastDays));
        parameters["last_days_start_at"] = Write(row.endAt.AddDays(-LastDays));
        parameters["days_left"] = ((now < row.startAt ? row.startAt : row.endAt).Date - now.Date).Days.ToString(CultureInfo.InvariantCulture);

        static string Write(DateTime time) => time.ToString("yyyy/M/d HH:mm:ss", CultureInfo.InvariantCulture);
    }
}
