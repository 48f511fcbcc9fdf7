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
        DateTime.TryParse(Preferences.GetText(PlayerPrefsKey.LATEST_MEMBER_JOIN_AT), out var joinAt) ? joinAt : DateTimeUtil.Now;
    public static void SaveLatestMemberJoinAt(DateTime joinAt) => Save(PlayerPrefsKey.LATEST_MEMBER_JOIN_AT, joinAt.ToString("G"));

    public static int LoadSymbolCount() => Preferences.GetInt(PlayerPrefsKey.USER_SYMBOL_COUNT);
    public static void SaveSymbolCount(int symbolCount) => Save(PlayerPrefsKey.USER_SYMBOL_COUNT, symbolCount);

    public static int LoadLastCheckCollectionId() => Preferences.GetInt(PlayerPrefsKey.CAMPAIN_COLLECTION_ID_LASTEST_READ, -1);
    public static void SaveLastCheckCollectionId(int collectionId) => Save(PlayerPrefsKey.CAMPAIN_COLLECTION_ID_LASTEST_READ, collectionId);

    public static int LoadLastCheckEventGachaId() => Preferences.GetInt(PlayerPrefsKey.CAMPAIN_GACHA_ID_LASTEST_READ, -1);
    public static void SaveLastCheckEventGachaId(int gachaId)
    {
        Debug.Log("SAVE GACHA:" + gachaId);
        Save(PlayerPrefsKey.CAMPAIN_GACHA_ID_LASTEST_READ, gachaId);
    }

    /// <summary>The binary form of a date, as text.</summary>
    public static string LoadLastCheckEventGachaStartAt() => Preferences.GetText(PlayerPrefsKey.CAMPAIN_GACHA_START_DATE_LASTEST_READ, "0");
    public static void SaveLastCheckEventGachaStartAt(DateTime date) => Save(PlayerPrefsKey.CAMPAIN_GACHA_START_DATE_LASTEST_READ, ToBinary(date));

    public static int LoadLastCheckMarketItemId() => Preferences.GetInt(PlayerPrefsKey.CAMPAIN_SHOP_ID_LASTEST_READ, -1);
    public static void SaveLastCheckMarketItemId(int shopId)
    {
        Debug.Log("SAVE SHOP:" + shopId);
        Save(PlayerPrefsKey.CAMPAIN_SHOP_ID_LASTEST_READ, shopId);
    }

    /// <inheritdoc cref="LoadLastCheckEventGachaStartAt"/>
    public static string LoadLastCheckMarketStartAt() => Preferences.GetText(PlayerPrefsKey.CAMPAIN_SHOP_START_DATE_LASTEST_READ, "0");
    public static void SaveLastCheckMarketStartAt(DateTime date) => Save(PlayerPrefsKey.CAMPAIN_SHOP_START_DATE_LASTEST_READ, ToBinary(date));

    public static DateTime LoadLastReadNewsDate() =>
        DateTimeUtil.ReadBinary(Preferences.GetText(PlayerPrefsKey.NEWS_DATE_LASTEST_READ)) ?? default;
    public static void SaveLastReadNewsDate(DateTime date) => Save(PlayerPrefsKey.NEWS_DATE_LASTEST_READ, ToBinary(date));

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

    public static int LoadLastViewArenaSeasonStart() => Preferences.GetInt(PlayerPrefsKey.LAST_VIEW_ARENA_SEASON_START);
    public static void SaveLastViewArenaSeasonStart(int seasonId) => Save(PlayerPrefsKey.LAST_VIEW_ARENA_SEASON_START, seasonId);

    public static int LoadLastViewArenaSeasonEnd() => Preferences.GetInt(PlayerPrefsKey.LAST_VIEW_ARENA_SEASON_END);
    public static void SaveLastViewArenaSeasonEnd(int seasonId) => Save(PlayerPrefsKey.LAST_VIEW_ARENA_SEASON_END, seasonId);

    public static int LoadFirstViewSeason() => Preferences.GetInt(PlayerPrefsKey.FIRST_VIEW_SEASON);
    public static void SaveFirstViewSeason(int seasonId) => Save(PlayerPrefsKey.FIRST_VIEW_SEASON, seasonId);

    private static string FavoriteKey(long characterId) => string.Format(CultureInfo.InvariantCulture, PlayerPrefsKey.CHARACTER_FAVORITE_FORMAT, characterId);

    private static string HintKey(FirstTimeDescriptionType type) => string.Format(CultureInfo.InvariantCulture, PlayerPrefsKey.FIRST_TIME_DESCRIPTION_FORMAT, (int)type);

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
