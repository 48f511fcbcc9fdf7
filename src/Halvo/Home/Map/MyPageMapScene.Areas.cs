using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The places of the town: names, locks, news.</summary>
public sealed partial class MyPageMapScene
{
    /// <summary>Districts and facilities of the whole town (G), and what lies inside two of them (L).</summary>
    public enum Area
    {
        None = 0,
        G_Green = 1,
        G_Red = 2,
        G_Blue = 3,
        G_Yellow = 4,
        G_Black = 5,
        G_Gacha = 6,
        G_Shop = 7,
        G_Arena = 8,
        G_Setting = 9,
        L_Shop = 10,
        L_Cafe = 11,
        L_Collection = 12,
        L_Help = 13,
        L_Nebb = 14,
        L_Setting = 15,
    }

    public static string GetAreaName(Area area) => area switch
    {
        _ when IsDistrict(area) && !TutorialUtil.GetIsFactionDecided() => "このエリアはまだ入れません",
        Area.G_Green => "秋葉原電脳街",
        Area.G_Red => "六本木工業地帯",
        Area.G_Blue => "渋谷新教会地区",
        Area.G_Yellow => "新宿黄金街",
        Area.G_Black => "湾岸倉庫地区",
        Area.G_Gacha => "カジノ エル・ドラド",
        Area.G_Shop => "銀座昇天街",
        Area.G_Arena => "ライジング・ビーツ",
        Area.G_Setting => "廃都情報センター",
        Area.L_Shop => "ソレイユ・ルナ",
        Area.L_Cafe => "カフェ・ルーチェ",
        Area.L_Collection => "万物到来堂",
        Area.L_Help => "ゲームに関する詳しい情報はこちら",
        Area.L_Nebb => "攻略情報・雑談・チーム探しはこちら",
        Area.L_Setting => "バックアップや通知の設定ができます",
        _ => "",
    };

    /// <summary>Without a page of its own nothing leads there.</summary>
    static bool HasCommunity => Const.NebbMainUrl != "";

    public static string GetAreaFacility(Area area) => area switch
    {
        _ when IsDistrict(area) => TutorialUtil.GetIsFactionDecided() ? MyUserData.Instance!.GetFactionName() + "本拠地" : "？？？",
        Area.G_Gacha => "ガチャ",
        Area.G_Shop => "ショップ・コレクション・移籍",
        Area.G_Arena => "アリーナ",
        Area.G_Setting => HasCommunity ? "ヘルプ・設定・コミュニティ" : "ヘルプ・設定",
        Area.L_Shop => "ショップ",
        Area.L_Cafe => "移籍・勧誘",
        Area.L_Collection => "コレクション",
        Area.L_Help => "ヘルプ",
        Area.L_Nebb => "公認コミュニティ Nebb",
        Area.L_Setting => "設定",
        _ => "",
    };

    public static bool GetUnlocked(Area area) => area switch
    {
        Area.G_Arena or Area.L_Collection => TutorialUtil.GetIsCleared(TutorialUtil.ArenaStart),
        Area.L_Cafe => TutorialUtil.GetTeamUnlocked(),
        _ => true,
    };

    public static bool IsDistrict(Area area) => area is >= Area.G_Green and <= Area.G_Black;

    public static Area GetAreaFromFactionId(int factionId) => FactionData.IsValidId(factionId) ? (Area)factionId : Area.None;

    public static List<Area>? GetLocalAreaList(Area area) => area switch
    {
        Area.G_Shop => [Area.L_Shop, Area.L_Collection, Area.L_Cafe],
        Area.G_Setting => HasCommunity ? [Area.L_Help, Area.L_Setting, Area.L_Nebb] : [Area.L_Help, Area.L_Setting],
        _ => null,
    };

    public bool GetNotice(Area area)
    {
        var now = DateTimeUtil.Now;
        return GetUnlocked(area) && area switch
        {
            _ when IsDistrict(area) => infoResponse.HasFactionNotice(now),
            Area.G_Gacha => MasterData.HasGachaNotice(now),
            Area.G_Shop => GetLocalAreaList(area)!.Any(GetNotice),
            Area.G_Arena => true,
            Area.L_Shop => MasterData.HasShopNotice(now),
            Area.L_Cafe => infoResponse is { hasTransferNewNotice: true } or { hasTeamNewNotice: true },
            Area.L_Collection => MasterData.HasCollectionNotice(now) || infoResponse is { canSendCollectionPart: true },
            _ => false,
        };
    }

    public MapIconSetting? GetAreaSetting(Area area) => settings.Find(icon => icon.area == area);
}
