/*
 * Names the kinds of gift by which a list can be filtered. The texts are fixed except for star
 * pieces, whose name is looked up in the item data at each call and is empty if the item isn't
 * found. Unlisted kinds are called simply "アイテム".
 */
using Halvo.Models.Data;

namespace Halvo;

public static class ConstGiftCategoryExtension
{
    public static string GetLabel(this Gift.FilterType type) => type switch
    {
        Gift.FilterType.Coin => "コイン",
        Gift.FilterType.Stone => "ストーン",
        Gift.FilterType.GachaTicket => "ガチャチケット",
        Gift.FilterType.BattleItem => "装備アイテム",
        Gift.FilterType.SkillCard => "スキルカード",
        Gift.FilterType.Ruby => "ルビー",
        Gift.FilterType.CommonSoul => "コモンソウル",
        Gift.FilterType.Soul => "ソウル",
        Gift.FilterType.FeverItem => "フィーバーアイテム",
        Gift.FilterType.StarPiece => ItemData.Get(MasterData.Constant.STAR_PIECE_ITEM_ID)?.name ?? "",
        _ => "アイテム",
    };
}
