using System.Collections.Generic;

namespace Halvo;

/// <summary>What is known of the screens that links name.</summary>
public sealed partial class HalvoSceneChanger
{
    static readonly HashSet<string> teamScreens = ["Halvo.MyTeamScene", "Halvo.CafeTopScene", "Halvo.CafeTransferTopScene", "Halvo.CafeTransferTeamScene"];

    /// <summary>These lie on top of the present screen.</summary>
    static bool IsAddScene(string sceneName) => sceneName is "Halvo.MissionWindow" or "Halvo.PresentBoxPopupScene" or "Halvo.SNSMailEditPopupWindow";

    static bool UseComicTransitionScene(string sceneName) => sceneName == "Halvo.EventPageTabScene";

    static bool IsUnlocked(string sceneName) => !teamScreens.Contains(sceneName) || TutorialUtil.GetTeamUnlocked();

    static string GetLockedText(string sceneName) => teamScreens.Contains(sceneName) ? TutorialUtil.GetTeamAndCafeUnlockPopupMessage() : "";

    static bool HasSceneParam(string sceneName) => builders.ContainsKey(sceneName);
}
