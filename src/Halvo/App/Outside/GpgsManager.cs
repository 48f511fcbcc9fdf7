using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Signs the player in to the achievement service and reports what has been achieved, each once a device.</summary>
public static class GpgsManager
{
    public const int CLASS_NUMBER_1 = 1, CLASS_NUMBER_5 = 5, CLASS_NUMBER_10 = 10, CLASS_NUMBER_15 = 15, CLASS_NUMBER_20 = 20;

    static readonly int[] ClassNumbers = [CLASS_NUMBER_20, CLASS_NUMBER_15, CLASS_NUMBER_10, CLASS_NUMBER_5, CLASS_NUMBER_1];

    static GpgsManager() => EngineHost.Reset += () => isInit = isLogin = false;

    public enum Achievement
    {
        None = 0,
        Arena_E = 1,
        Arena_D = 2,
        Arena_C = 3,
        Arena_B = 4,
        Arena_A = 5,
        Arena_S = 6,
        BattleRankClassNum_20 = 11,
        BattleRankClassNum_15 = 12,
        BattleRankClassNum_10 = 13,
        BattleRankClassNum_5 = 14,
        BattleRankCkassNum_1 = 15,
    }

    public static bool isInit { get; private set; }

    public static bool isLogin { get; private set; }

    public static void Init()
    {
        if (isInit) return;
        GameServicesPlatform.Activate();
        isInit = true;
    }

    public static void Login(Action<bool>? onComplete = null)
    {
        Init();
        GameServicesPlatform.Authenticate(success =>
        {
            isLogin = success;
            if (success)
            {
                Preferences.Set(PlayerPrefsKey.HAS_LOGIN_GPGS, "gpgs");
                Preferences.Save();
            }
            onComplete?.Invoke(success);
        });
    }

    /// <summary>Only for players who have signed in on this device before.</summary>
    public static void TryAutoLogin(Action<bool>? onComplete = null)
    {
        if (isLogin || !Preferences.Has(PlayerPrefsKey.HAS_LOGIN_GPGS)) return;
        Login(success =>
        {
            Debug.Log(success ? $"自動ログインに成功しました。 id:{GameServicesPlatform.UserId} name:{GameServicesPlatform.UserName}" : "自動ログインに失敗しました");
            onComplete?.Invoke(success);
        });
    }

    public static void Logout()
    {
        Init();
        GameServicesPlatform.SignOut();
        isInit = isLogin = false;
        Preferences.Delete(PlayerPrefsKey.HAS_LOGIN_GPGS);
    }

    public static string GetAchievementId(Achievement achievement) =>
        achievement != Achievement.None && Enum.IsDefined(achievement) ? "achievement_" + achievement.ToString().ToLowerInvariant() : "";

    public static Achievement GetAchievement(User.ArenaRankCode rankCode) => (Achievement)rankCode;

    public static Achievement GetAchievement(int classNo) => classNo switch
    {
        < 2 => Achievement.BattleRankCkassNum_1,
        <= CLASS_NUMBER_5 => Achievement.BattleRankClassNum_5,
        <= CLASS_NUMBER_10 => Achievement.BattleRankClassNum_10,
        <= CLASS_NUMBER_15 => Achievement.BattleRankClassNum_15,
        <= CLASS_NUMBER_20 => Achievement.BattleRankClassNum_20,
        _ => Achievement.None,
    };

    public static void ReportAchievement(Achievement achievement)
    {
        if (!isLogin || achievement == Achievement.None || HasReportAchievement(achievement)) return;
        Debug.Log(achievement + "のGPGSアチーブメント達成を送信します");
        GameServicesPlatform.ReportProgress(GetAchievementId(achievement), 100, success =>
        {
            if (success) Preferences.Set(PlayerPrefsKey.GetGpgsAchievementProgress(achievement), 1);
        });
    }

    /// <summary>This arena rank and all below it.</summary>
    public static void ReportAchievement(User.ArenaRankCode rank)
    {
        foreach (var code in Enum.GetValues<User.ArenaRankCode>())
        {
            if (rank >= code) ReportAchievement(GetAchievement(code));
        }
    }

    /// <summary>This battle class and all before it; class 1 is the highest.</summary>
    public static void ReportAchievement(int classNo)
    {
        foreach (var number in ClassNumbers)
        {
            if (number >= classNo) ReportAchievement(GetAchievement(number));
        }
    }

    public static bool HasReportAchievement(Achievement achievement) => Preferences.Has(PlayerPrefsKey.GetGpgsAchievementProgress(achievement));
}
