/*
 * Names the subjects that a player can choose for an inquiry. An unlisted category gives an empty
 * text, so a new one would show up without a name until it is added here.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class InquiryCategoryExtension
{
    public static string GetLabel(this Inquiry.Category category) => category switch
    {
        Inquiry.Category.Bug => "不具合・データの復旧・調査依頼",
        Inquiry.Category.Story => "ストーリーについて",
        Inquiry.Category.Battle => "抗争・バトルについて",
        Inquiry.Category.Faction => "ユニオンについて",
        Inquiry.Category.Skill => "スキルについて",
        Inquiry.Category.Game => "ゲーム内の機能について",
        Inquiry.Category.BattleItem => "ギア・アイテムについて",
        Inquiry.Category.Other => "その他",
        _ => "",
    };
}
