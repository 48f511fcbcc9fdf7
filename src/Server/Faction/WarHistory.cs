using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>The wars of the last two weeks.</summary>
sealed class WarHistory
{
    const int Kept = 14;

    public List<SettledPhase> Phases { get; set; } = [];

    public SettledPhase? Find(int id) => Phases.Find(phase => phase.Id == id);

    public void Add(SettledPhase phase)
    {
        Phases.RemoveAll(other => other.Id == phase.Id);
        Phases.Add(phase);
        if (Phases.Count > Kept) Phases.RemoveAt(0);
    }
}
