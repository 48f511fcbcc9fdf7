using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A character of a player. Its level and values follow from the nodes, its gear and cards name it themselves.</summary>
sealed class Fighter
{
    public long Id { get; set; }
    public int MasterId { get; set; }
    public List<int> Nodes { get; set; } = [];
    public int LimitBreakLevel { get; set; }
    public int UnlockedLimitBreakLevel { get; set; }
    public EquippedVisualBattleItemData Look { get; set; } = new();
    public int Tiredness { get; set; }
    public DateTime TiredAt { get; set; }

    public int Level => 1 + Nodes.Count;
}
