/*
 * An NPC's names and pictures, with a name lookup by id and face coordinates fetched from another
 * table on demand.
 */
using System.Linq;

namespace Halvo.Models.Data;

public class NpcData : MasterRow<NpcData>
{
    public string name { get; set; }
    public string cvName { get; set; }
    public string jobTitle { get; set; }
    public string faceiconName { get; set; }

    /// <summary>
    /// Kept after the first successful search; with no matching row it stays null and each reading
    /// searches again.
    /// </summary>
    private NpcFacialExpressionData? _facialExpressionData;

    public static string GetName(int npcId) => Get(npcId)?.name ?? "";

    /// <summary>Null for an NPC whose portrait has only its normal face.</summary>
    public NpcFacialExpressionData? facialExpressionData => _facialExpressionData ??=
        MasterData.npcfacialexpressions.FirstOrDefault(row => row.npcId == id);
}
