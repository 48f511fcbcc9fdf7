using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Actions that are told together. All of them build on what was there before the first.</summary>
sealed class Batch(List<long> after)
{
    public List<long> After => after;

    public List<MoveActionData> Moves { get; } = [];

    public List<SkillActionData> Skills { get; } = [];

    public int Count => Moves.Count + Skills.Count;
}
