/*
 * Chooses between device and simulator builds; zero names neither.
 */
namespace Ardun.Build;

public enum iOSSdkVersion
{
    DeviceSDK = 1,
    SimulatorSDK = 2,
}
