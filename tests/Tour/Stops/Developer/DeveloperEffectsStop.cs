/*
 * Opens the effects screen from the developers' windows, starts one effect from its list and then
 * taps the particle button twice.
 */
using System.Linq;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>Single effects by their names.</summary>
public sealed class DeveloperEffectsStop : Stop
{
    public override string Name => "developer-effects";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("画面", "エフェクト");
        var scene = visitor.Await<DebugEffectScene>();
        visitor.ToggleDeveloper();
        visitor.WaitForScreen();
        // The index counts from 0, so this is the sixth item; a shorter list makes ElementAt
        // throw.
        visitor.Tap(scene.Object.GetAllBelow<DebugMotionItem>().ElementAt(5).Object);
        visitor.Wait(0.3f);
        visitor.Picture("first");
        visitor.Tap("ParticleButton");
        visitor.Tap("ParticleButton");
        visitor.Wait(0.2f);
    }
}
