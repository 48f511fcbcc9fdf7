using Engine;
using Halvo.Desktop;
using Tour.Battles;

namespace Bench;

/// <summary>A battle whose player thinks about what to do, with and without his controls.</summary>
public sealed class ControlsBench : IBench
{
    public string Name => "controls";

    public void Run(Table table)
    {
        using var host = Frames.Open(Folders.Content);
        Tour.Stage.OpenLayouts();
        using var shared = new Tour.Stage();
        using var game = new SampleGame(host);
        host.StepUntil(static () => false, seconds: 3);
        table.Measure("the player's order", host);
        game.SetTurn(ours: false);
        host.StepUntil(static () => false, seconds: 2);
        table.Measure("the rivals' order", host);
        foreach (var canvas in game.actionButtonWindow.Object.GetAllBelow<Canvas>()) canvas.Enabled = false;
        table.Measure("without the controls", host);
    }
}
