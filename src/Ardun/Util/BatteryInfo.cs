using System;

namespace Ardun.Util;

public sealed class BatteryInfo
{
    public BatteryInfo() => OnBatteryStatusChangeHandler += level => batteryLevel = level;

    public event Action<int> OnBatteryStatusChangeHandler;

    /// <summary>As reported last.</summary>
    public int batteryLevel { get; private set; }

    public void Report(int level) => OnBatteryStatusChangeHandler(level);
}
