using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>What is missing of a saved game, in words for the player.</summary>
static class Losses
{
    static readonly Dictionary<string, string> Names = new()
    {
        ["account"] = "アカウント", ["player"] = "プレイヤーの記録", ["part"] = "カードやギアの一部", ["entry"] = "プレゼントやメール、チャット", ["world"] = "チームと抗争のようす", ["battle"] = "とちゅうのバトル",
    };

    /// <param name="tables">Those of which something was lost.</param>
    /// <returns>Null when it is nothing that a player would know.</returns>
    public static string? Tell(IEnumerable<string> tables)
    {
        var words = tables.Where(Names.ContainsKey).Select(table => Names[table]).Distinct().ToList();
        return words.Count == 0 ? null : $"失われたもの：{string.Join("、", words)}";
    }
}
