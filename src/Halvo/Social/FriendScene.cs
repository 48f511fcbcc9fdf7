using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Friends, those who want to be, and those who are asked.</summary>
public sealed class FriendScene : SocialScene, ILinkTarget
{
    public enum Tab { List = 0, WaitAccept = 1, Request = 2, FindUser = 3 }

    static FriendService Service => Services.Get<FriendService>();

    Tab first;

    protected override int FirstPage => (int)first;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        first = ((SceneParam)sceneParam).tab;
    }

    public static object ReadLink(string? text, object? from)
    {
        switch (text)
        {
            case "list": return new SceneParam(Tab.List);
            case "wait_accept": return new SceneParam(Tab.WaitAccept);
            case "request": return new SceneParam(Tab.Request);
            case "find_user": return new SceneParam(Tab.FindUser);
            default:
                Debug.LogError("フレンドシーンに渡す変数が未定義です:" + text);
                return new SceneParam(Tab.List);
        }
    }

    protected override void Load(int part)
    {
        switch ((Tab)people.page)
        {
            case Tab.WaitAccept:
                people.Take(Service.OfferList(part, ct), answer => answer.friendRequests.Select(asked => Row(asked.user) with
                {
                    yes = new("承認", () => people.Do(() => Service.OfferAccept(asked.friendRequestId, ct), "フレンドになりました。")),
                    no = new("断る", () => people.Do(() => Service.OfferReject(asked.friendRequestId, ct), "断りました。")),
                }), "申請は届いていません", static answer => answer.pager);
                break;
            case Tab.Request:
                people.Take(Service.RequestList(part, ct), answer => answer.friendRequests.Select(asked => Row(asked.user) with
                {
                    yes = new("取り消す", () => people.Do(() => Service.RequestCancel(asked.friendRequestId, ct), "申請を取り消しました。")),
                }), "返事を待っている申請はありません", static answer => answer.pager);
                break;
            case Tab.FindUser:
                people.Take(Service.Search(people.typedCode, ct), answer => [Row(answer.user)], "");
                break;
            default:
                people.Take(Service.List(part, Sort.OrderType.Desc, FriendList.SortColumn.LastAccessedAt, null, ct), answer => answer.friends.Select(friend => Row(friend.user) with
                {
                    yes = new("メール", () => SNSMailEditPopupWindow.Open(sceneManager, friend.user.id)),
                    no = new("解除", () => BreakUp(friend.user)),
                }), "まだフレンドがいません", static answer => answer.pager);
                break;
        }
    }

    void BreakUp(UserNormalData friend) => PopupUtil.ShowConfirm("フレンド解除", $"{Markup.Escape(friend.name)}さんを\nフレンドから外しますか？", isOk =>
    {
        if (isOk) people.Do(() => Service.BreakUp(friend.id, ct), "フレンドから外しました。");
    });

    SocialRowData Row(UserNormalData user) => new(null!, user.name, string.IsNullOrEmpty(user.comment) ? "……" : user.comment)
    {
        id = user.id, user = user.userSymbolSettingData, onClick = () => OpenProfile(user.id),
    };

    public sealed record SceneParam(Tab tab);
}
