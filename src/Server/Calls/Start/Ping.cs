using Halvo.Models.Data;

namespace Halvo.Server;

sealed class Ping() : GetCall("ping", Access.Open)
{
    public override object Answer(Request request) => new PingResponse { tick = request.World.Clock.UnixSeconds };
}
