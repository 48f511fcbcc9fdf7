using Halvo.Models.Data;

namespace Halvo.Server;

sealed class Endpoint() : GetCall("endpoint", Access.Open)
{
    public override object Answer(Request request)
    {
        var address = request.World.Address;
        return new EndpointResponse { api = address.ToString(), ws = $"ws://{address.Authority}/ws" };
    }
}
