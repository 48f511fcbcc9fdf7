namespace Halvo.Server;

sealed class ScoutReject() : PostCall("scout/offer/reject")
{
    public override object? Answer(Request request)
    {
        request.World.Entries.Remove(ScoutAccept.Asked(request).Id);
        return null;
    }
}
