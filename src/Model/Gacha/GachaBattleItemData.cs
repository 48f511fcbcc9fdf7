/*
 * Pairs a battle item id with its odds, parsed from text at each read of oddsFloat.
 */
namespace Halvo.Models.Data;

public class GachaBattleItemData
{
    public int battleItemId { get; set; }
    public string odds { get; set; }

    public float oddsFloat => GachaOdds.Read(odds);

    public BattleItemData? battleItemMasterData => BattleItemData.Get(battleItemId);
}
