using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What opens only later, and what the player is told until then.</summary>
public static class TutorialLocks
{
    const string LockTitle = "機能制限";

    extension(TutorialUtil)
    {
        public static bool GetTeamUnlocked() =>
            (MyUserData.Instance?.characters ?? []).Select(character => character.level).DefaultIfEmpty().Max() >= MasterData.Constant.TUTORIAL_UNLOCK_TEAM_AND_CAFE_LEVEL;

        public static string GetTeamAndCafeUnlockPopupMessage() =>
            $"いずれかのキャラを\n【レベル{MasterData.Constant.TUTORIAL_UNLOCK_TEAM_AND_CAFE_LEVEL}以上】にすると開放";

        public static void ShowTeamAndCafeUnlockPopup() => PopupUtil.ShowAlert(LockTitle, GetTeamAndCafeUnlockPopupMessage());

        public static string GetArenaExhibitionUnlockPopupMessage() =>
            $"【アリーナ{(User.ArenaRankCode)MasterData.Constant.ARENA_EXHIBITION_UNLOCK_ARENA_RANK_CODE}{MasterData.Constant.ARENA_EXHIBITION_UNLOCK_ARENA_RANK_NO}】以上にすると開放";

        public static void ShowArenaExhibitionUnlockPopup() => PopupUtil.ShowAlert(LockTitle, GetArenaExhibitionUnlockPopupMessage());
    }
}
