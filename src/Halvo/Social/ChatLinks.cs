using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What a post names can be opened from it: a player, a team, a place of the war, a room.</summary>
static class ChatLinks
{
    /// <param name="enter">Closes the chat and leads into the room.</param>
    public static SocialRowData.Answer? Of(ChatData post, SceneManager scenes, System.Action<ChatReferenceData> enter)
    {
        if (post.referenceInfo is not [var target, ..]) return null;
        return target.referenceType switch
        {
            Chat.ReferenceType.User => new("見る", () => GeneralUserProfilePopupScene.Open(scenes, target.targetId, false, null)),
            Chat.ReferenceType.Team => new("見る", () => GeneralTeamProfilePopupScene.Open(scenes, (int)target.targetId, GeneralTeamProfilePopupScene.View.Info, null)),
            Chat.ReferenceType.Spot => new("見る", () => OpenSpot(scenes, (int)target.targetId)),
            Chat.ReferenceType.Room or Chat.ReferenceType.ArenaRoom when post.senderId != MyUserData.Instance!.user.id => new("参加", () => enter(target)),
            _ => null,
        };
    }

    static void OpenSpot(SceneManager scenes, int spotId)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var info = Services.Get<SpotService>().InfoForChat(spotId);
        info.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!info.Success) return;
            if (info.Result.seasonSpot.IsMyFactionOwnSpot()) FactionMapOwnSpotWindow.Open(scenes, info.Result);
            else FactionMapSpotWindow.Show(scenes, info.Result.seasonSpot, info.Result);
        });
    }
}
