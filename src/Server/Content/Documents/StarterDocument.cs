using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>What a new account owns besides its three characters with their decks and initial gear: starters.json.</summary>
public sealed class StarterDocument
{
    public string Name { get; set; } = "";
    public string Comment { get; set; } = "";
    public List<int> CharacterMasterIds { get; set; } = [];
    /// <summary>Currencies, tickets, drinks, star pieces, souls, spare cards and gear, emblem parts.</summary>
    public List<Prize> Goods { get; set; } = [];
    /// <summary>Goes to the present box.</summary>
    public List<Prize> Gifts { get; set; } = [];
    /// <summary>On top for an account that begins after the tutorial.</summary>
    public List<Prize> OpenGoods { get; set; } = [];
    /// <summary>The growth nodes that such an account has unlocked.</summary>
    public List<int> OpenGrowthTreeMasterIds { get; set; } = [];
}
