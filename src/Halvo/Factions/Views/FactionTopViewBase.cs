using Halvo.Models.Data;

namespace Halvo;

/// <summary>A part of the faction's home that comes and goes as a whole.</summary>
public abstract class FactionTopViewBase : BaseScript
{
    /// <summary>What moves, in the order in which it comes.</summary>
    [Engine.Layout] public ShowHideTween[] parts { get; private set; } = [];

    protected FactionTopScene factionTopScene { get; private set; } = null!;

    protected FactionTopInfoResponse info { get; private set; } = null!;

    protected PhaseData currentPhaseData { get; private set; } = null!;

    protected bool isSetup => info != null;

    /// <summary>Again with every new answer.</summary>
    public void Setup(FactionTopScene scene, FactionTopInfoResponse info, PhaseData current)
    {
        (factionTopScene, this.info, currentPhaseData) = (scene, info, current);
        SetupUI();
    }

    protected virtual void SetupUI() { }
}
