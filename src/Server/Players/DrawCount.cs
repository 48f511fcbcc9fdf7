using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>How often a player has drawn from a gacha in one of its terms.</summary>
sealed class DrawCount
{
    /// <summary>The start of the term; none when it is always open.</summary>
    public DateTime Term { get; set; }
    public int Single { get; set; }
    public int Multiple { get; set; }

    /// <summary>A gacha that comes again is counted anew.</summary>
    public static DrawCount Of(Player player, GachaData gacha) =>
        player.Draws.GetValueOrDefault(gacha.id) is { } known && known.Term == Server.Term.Start(gacha) ? known : new() { Term = Server.Term.Start(gacha) };
}
