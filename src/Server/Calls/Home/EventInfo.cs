using Halvo.Models.Data;

namespace Halvo.Server;

sealed class EventInfo() : PostCall("event/info")
{
    public override object Answer(Request request)
    {
        var id = request.Input.Int("event_master_id");
        var row = request.Master.Document.eventMasters.Find(row => row.id == id) ?? throw Refusal.Malformed();
        if (!Term.IsOpen(row, request.Now)) throw new Refusal(Error.EventOver);
        return new EventInfoResponse { parameters = request.Master.World.eventPages.Find(page => page.eventMasterId == id)?.parameters ?? "{}" };
    }
}
