using Engine;

namespace Halvo;

/// <summary>
/// The map of the war, there as long as the faction's screens are. These show it in turn: alive where the player scrolls and taps it,
/// still behind the list of battles, and not at all behind walls.
/// </summary>
public sealed class FactionMapViewScene : SceneRoot
{
    [Layout] public Canvas canvas { get; private set; } = null!;
    [Layout] public FactionMapViewManager mapViewManager { get; private set; } = null!;

    public override void StartScene()
    {
        base.StartScene();
        ToHidden();
    }

    public void ToActiveMap()
    {
        canvas.Enabled = true;
        mapViewManager.SetInteractive(true);
        mapViewManager.PlayWarInfoAnimation();
    }

    public void ToStillMap()
    {
        canvas.Enabled = true;
        Rest();
    }

    public void ToHidden()
    {
        canvas.Enabled = false;
        Rest();
    }

    void Rest()
    {
        mapViewManager.SetInteractive(false);
        mapViewManager.StopWarInfoAnimation();
    }
}
