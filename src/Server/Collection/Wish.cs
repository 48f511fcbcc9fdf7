using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>A part that a player would like to have.</summary>
sealed class Wish : IDated
{
    public int PartsId { get; set; }
    public int Amount { get; set; }
    public DateTime CreatedAt { get; set; }
    public HashSet<long> HiddenFor { get; set; } = [];
}
