using System;
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is fixed for the whole game.</summary>
public static partial class Const
{
    public const float MaxmumFrameDeltaTime = 0.1f;
    public const float ApiSlowLatencyThreshold = 3;
    public const float BattleNoActiveBrightness = 0.4f;
    public const int AssetCacheSizeLimit = 0;

    /// <summary>Length of one frame of the drawn motion.</summary>
    public const float spf = 1 / 30f;
    public const float spf60 = 1 / 60f;

    public const int referenceScreenWidth = 1136;
    public const int referenceScreenHeight = 640;
    public const int ipadScreenHeight = 852;

    /// <summary>A party: three characters of different jobs with eight cards each.</summary>
    public const int NumOfCharacterInMatching = Party.Characters;
    public const int TypeOfJobInMatching = Party.Jobs;
    public const int NumOfCardInDeck = Party.Cards;
    public const int RoomUserLimitInMatching = 3;
    public const int RoomUserLimitInArenaMatching = 2 * RoomUserLimitInMatching;
    public const int RoomPasscodeMaxLength = 5;

    public const int battleChatMessageLimit = 14;
    public const float battleChatBalloonSurvivalTime = 4;
    public const int ChatMessageCharacterLimit = 50;
    public const int CommandChatTitleCharacterLimit = 30;
    public const int CommandChatMessageCharacterLimit = 300;
    public const int StoryCharacterEpisodeSelectListItemCharactersDataMaxCount = 12;

    /// <summary>Channels for effects and voices.</summary>
    public const int SeVoiceChannelCount = 12;

    public enum BattleItemSortType { UpdateAt = 0, Rarity = 1, AvatarType = 2, Category = 3, Level = 4, Cost = 5, Power = 6, Technique = 7, Defence = 8 }

    public enum CardSortType { Default = 0, ConsumeAp = 1, Level = 2, Rarity = 3, UpdateAt = 4, EquippedCharacter = 5, Enhanceable = 6 }

    public static Vector3 skillCardRenderTextureCameraPosition { get; } = new(-5000, 0, 0);

    public static Vector3 canvasRenderTextureCameraPosition { get; } = new(-10000, 0, 0);

    public static Vector3 itemThumbnailRenderTextureCameraPosition { get; } = new(-15000, 0, 0);

    public static Vector3 resizableScrollListItemHidePosition { get; } = new(10000, 0, 0);

    /// <summary>The game's day begins at this time of day.</summary>
    public static DateTime changeDayDateTime { get; } = new(2018, 1, 1, 5, 0, 0);

    public static string TutorialMovieFilePath => Files.Packaged;

    /// <summary>"1.2.1" as "1.002001": the form in which versions are compared.</summary>
    public static string GetVersionString() => GetVersionString(new BuildPreference().bundleVersion);

    internal static string GetVersionString(string bundleVersion)
    {
        var parts = Array.ConvertAll(bundleVersion.Split('.'), part => ushort.Parse(part, CultureInfo.InvariantCulture));
        return string.Create(CultureInfo.InvariantCulture, $"{parts[0]}.{parts[1]:000}{parts[2]:000}");
    }
}
