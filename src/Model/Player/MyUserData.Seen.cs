using System;
using System.Globalization;
using Ardun.Util;
using Engine;

namespace Halvo.Models.Data;

/// <summary>What the player has marked or seen on this device.</summary>
public static partial class MyUserData
{
    public enum FirstTimeDescriptionType
    {
        None = 0, Collection = 1, CollectionList = 2, Cafe = 3, Shop = 4, Equip = 5, Devote = 6, Enhance = 7, Vote = 8,
        CharaStory = 9, Growth = 10, PresentBox = 11, Growth_V2 = 12
    }

    public static bool LoadCharacterFavorite(long characterId) => Preferences.GetInt(FavoriteKey(characterId)) > 0;
    public static void SaveCharacterFavorite(long characterId, bool isFavorite) => Save(FavoriteKey(characterId), isFavorite ? 1 : 0);

    /// <summary>Now when nothing readable is stored, so that nobody counts as new.</summary>
    public static DateTime LoadLatestMemberJoinAt() =>
        DateTime.TryParse(Preferences.GetText("hvo_latest_member_join_at"), out var joinAt) ? joinAt : DateTimeUtil.Now;
    public static void SaveLatestMemberJoinAt(DateTime joinAt) => Save("hvo_latest_member_join_at", joinAt.ToString("G"));

    public static int LoadSymbolCount() => Preferences.GetInt("hvo_user_symbol_count");
    public static void SaveSymbolCount(int symbolCount) => Save("hvo_user_symbol_count", symbolCount);

    public static int LoadLastCheckCollectionId() => Preferences.GetInt("hvo_campain_collection_id_latest_read", -1);
    public static void SaveLastCheckCollectionId(int collectionId) => Save("hvo_campain_collection_id_latest_read", collectionId);

    public static int LoadLastCheckEventGachaId() => Preferences.GetInt("hvo_campain_gacha_id_latest_read", -1);
    public static void SaveLastCheckEventGachaId(int gachaId)
    {
        Debug.Log("SAVE GACHA:" + gachaId);
        Save("hvo_campain_gacha_id_latest_read", gachaId);
    }

    /// <summary>The binary form of a date, as text.</summary>
    public static string LoadLastCheckEventGachaStartAt() => Preferences.GetText("hvo_campain_gacha_start_date_latest_read", "0");
    public static void SaveLastCheckEventGachaStartAt(DateTime date) => Save("hvo_campain_gacha_start_date_latest_read", ToBinary(date));

    public static int LoadLastCheckMarketItemId() => Preferences.GetInt("hvo_campain_shop_id_latest_read", -1);
    public static void SaveLastCheckMarketItemId(int shopId)
    {
        Debug.Log("SAVE SHOP:" + shopId);
        Save("hvo_campain_shop_id_latest_read", shopId);
    }

    /// <inheritdoc cref="LoadLastCheckEventGachaStartAt"/>
    public static string LoadLastCheckMarketStartAt() => Preferences.GetText("hvo_campain_shop_start_date_latest_read", "0");
    public static void SaveLastCheckMarketStartAt(DateTime date) => Save("hvo_campain_shop_start_date_latest_read", ToBinary(date));

    public static DateTime LoadLastReadNewsDate() =>
        DateTimeUtil.ReadBinary(Preferences.GetText("hvo_news_date_lastest_read")) ?? default;
    public static void SaveLastReadNewsDate(DateTime date) => Save("hvo_news_date_lastest_read", ToBinary(date));

    public static bool LoadFirstTimeDescription(FirstTimeDescriptionType descriptionType) => Preferences.GetInt(HintKey(descriptionType)) > 0;
    public static void SaveFirstTimeDescription(FirstTimeDescriptionType descriptionType) => Save(HintKey(descriptionType), 1);

    /// <summary>True exactly once for each explanation and device.</summary>
    public static bool IsPlayFirstTimeDescription(FirstTimeDescriptionType descriptionType)
    {
        if (LoadFirstTimeDescription(descriptionType))
            return false;
        SaveFirstTimeDescription(descriptionType);
        return true;
    }

    public static int LoadLastViewArenaSeasonStart() => Preferences.GetInt("hvo_last_view_arena_season_start");
    public static void SaveLastViewArenaSeasonStart(int seasonId) => Save("hvo_last_view_arena_season_start", seasonId);

    public static int LoadLastViewArenaSeasonEnd() => Preferences.GetInt("hvo_last_view_arena_season_end");
    public static void SaveLastViewArenaSeasonEnd(int seasonId) => Save("hvo_last_view_arena_season_end", seasonId);

    public static int LoadFirstViewSeason() => Preferences.GetInt("hvo_first_view_season");
    public static void SaveFirstViewSeason(int seasonId) => Save("hvo_first_view_season", seasonId);

    private static string FavoriteKey(long characterId) => $"hvo_character_id_{characterId}_is_favorite";

    private static string HintKey(FirstTimeDescriptionType type) => $"hvo_first_time_{(int)type}";

    private static string ToBinary(DateTime date) => date.ToBinary().ToString(CultureInfo.InvariantCulture);

    private static void Save(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    private static void Save(string key, string value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }
}
