using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks somebody to become a friend, and shows when he is one.</summary>
public sealed class BattleResultFriendButton : BaseScript
{
    [Layout] GenericButton button = null!;
    [Layout] SceneObject friendMark = null!;

    long _userId;

    public void Setup(bool isFriend, bool applying, long userId)
    {
        _userId = userId;
        friendMark.Active = isFriend;
        button.Object.Active = !isFriend;
        button.text = applying ? "申請中" : "フレンド申請";
        button.SetInteractable(!applying);
    }

    /// <summary>A request that fails can be sent again.</summary>
    [Layout]
    void OnClick()
    {
        if (!button.isInteractable) return;
        button.SetInteractable(false);
        Services.Get<FriendService>().Request(_userId).OnCompleted(call =>
        {
            if (isDestroiedObject) return;
            if (call.Success) Setup(isFriend: false, applying: true, _userId);
            else button.SetInteractable(true);
        });
    }
}
