using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Shows how full the device's battery is.</summary>
public sealed class BatteryOverseer : BaseScript
{
    const string PluginClassName = "com.ardun.batteryoverseer.BatteryOverseer";

    [Layout] Image battery = null!;

    readonly WaitSeconds pause = new(1);
    PhoneObject plugin = null!;

    protected override void Init()
    {
        base.Init();
        plugin = Phone.Static(PluginClassName);
        UpdateBattery();
        StartRoutine(CoUpdate());
    }

    /// <summary>An unknown level counts as full.</summary>
    void UpdateBattery()
    {
        var scale = plugin.Call<int>("BatteryScale");
        battery.Fill = scale > 0 ? (float)plugin.Call<int>("BatteryLevel") / scale : 1;
    }

    IEnumerator CoUpdate()
    {
        while (true)
        {
            yield return pause;
            UpdateBattery();
        }
    }
}
