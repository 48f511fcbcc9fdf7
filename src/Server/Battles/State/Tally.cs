namespace Halvo.Server;

/// <summary>What somebody has done in a battle, for scores, rewards and missions.</summary>
sealed class Tally
{
    public int Damage { get; set; }

    public int Healed { get; set; }

    public int Barrier { get; set; }

    public int Conditions { get; set; }

    public int ComboSteps { get; set; }

    public int AdditionalAttacks { get; set; }

    public int Skills { get; set; }

    public int KnockOuts { get; set; }
}
