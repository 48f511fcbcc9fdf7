using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CheckDevice() : GetCall("check_device", Access.Challenge)
{
    public override object Answer(Request request) => new CheckDeviceResponse { isRegisterable = true };
}
