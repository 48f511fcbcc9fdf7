using System;
using Ardun.Util;

namespace Halvo;

/// <summary>The achievement service of a phone. Here it knows one player and writes down what it is told.</summary>
static class GameServicesPlatform
{
    public static string UserId => DeviceInfo.GetUuid();

    public static string UserName => Environment.UserName;

    public static void Activate() => Debug.Log("Game services: activated");

    public static void Authenticate(Action<bool> onComplete) => onComplete(true);

    public static void SignOut() => Debug.Log("Game services: signed out");

    public static void ReportProgress(string achievementId, double percent, Action<bool> onComplete)
    {
        Debug.Log($"Game services: {achievementId} {percent} %");
        onComplete(true);
    }

    public static void ShowAchievements() => AchievementListPopup.Open();
}
