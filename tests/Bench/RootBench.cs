/*
 * Times a frame four times while shared parts are added: samples alone, the started root, bar and
 * back button, the networking shield. Nothing is taken away in between, so the cost of a part is
 * the difference from the figure before it.
 */
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;

namespace Bench;

/// <summary>What the parts shared by all screens cost in every frame.</summary>
public sealed class RootBench : IBench
{
    public string Name => "root";

    public void Run(Table table)
    {
        using var host = Frames.OpenSamples();
        table.Measure("without", host);
        Device.ServerIsLocal = true;
        BaseScene.Start();
        host.Step();
        table.Measure("nothing shown", host);
        var header = Managers.Get<GeneralHeader>();
        header.Setup(GeneralHeader.DisplayType.CoinAndStone).ShowHeaderTitle("スキル").ShowImmediately();
        Managers.Get<GeneralBackButton>().ShowImmediately();
        table.Measure("bar and back button", host);
        Managers.Get<HalvoShield>().networkingShield.Display();
        table.Measure("waiting for the server", host);
    }
}
