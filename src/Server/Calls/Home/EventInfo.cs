using Halvo.Models.Data;

namespace Halvo.Server;

sealed class EventInfo() : PostCall("event/info")
{
    public override object Answer(Request request)
    {
        var id = request.Input.Int("event_master_id");
        var row = request.Master.Document.eventMasters.Find(row => row.id == id) ?? throw Refusal.Malformed();
        // It is announced before it begins.
        if (request.Now > row.endAt || request.Now < (row.teaserStartAt ?? row.startAt)) throw new Refusal(Error.EventOver);
        return new EventInfoResponse { parameters = request.Master.World.eventPages.Find(page => page.eventMasterId == id)?.parameters ?? "{}" };
    }
}
