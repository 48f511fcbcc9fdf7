/*
 * Pairs a battle item with its gacha odds, held as text.
 */
namespace Halvo.Models.Data;

public partial class GachaBattleItemData
{
    public int battleItemId { get; set; }
    public string odds { get; set; }
}
