using Ardun;
using Engine;

namespace Halvo.Util;

public static class DeviceIdentifierUtil
{
    /// <summary>The advertising id, whatever the device says about its use.</summary>
    public static Operation<string> GetDeviceIdentifier()
    {
        var source = new OperationCompletionSource<string>();
        Device.RequestAdvertisingId((identifier, _, _) => source.SetResult(identifier));
        return source.Operation;
    }
}
