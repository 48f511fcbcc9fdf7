using System.Linq;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The own team and its members, the leader first.</summary>
public sealed class MyTeamScene : SocialScene, ILinkTarget
{
    /// <summary>What a link says makes no difference.</summary>
    public override void InitWithParam(object sceneParam) { }

    public static object? ReadLink(string? text, object? from) =>
        MyUserData.Instance?.team != null ? text : throw new HalvoSceneChangeException("チームに所属していません。", "エラー");

    protected override void Load(int part)
    {
        if (MyUserData.Instance!.team is { } team)
            people.Take(Services.Get<TeamService>().UserList(part, Sort.OrderType.Desc, TeamUserList.SortColumn.Leader, team.id, ct), answer =>
                (part == 1 ? [Row(answer.team)] : Enumerable.Empty<SocialRowData>()).Concat(answer.users.Select(member => Row(member, answer.team))), "", static answer => answer.pager);
    }

    SocialRowData Row(TeamNormalData team) => new(null!, team.name, team.comment)
    {
        id = team.id, team = team.teamSymbolSettingData, note = $"{team.userNum}/{team.maxUserNum}人",
        onClick = () => GeneralTeamProfilePopupScene.Open(sceneManager, team.id, GeneralTeamProfilePopupScene.View.Info, null),
        yes = new("チャット", static () => SNSWindow.Open(new SNSWindowParam(SNSType.TeamChat, null, true, true, null, true, "", ""), null)),
    };

    SocialRowData Row(UserForTeamUserListData member, TeamNormalData team) => new(null!, member.name, Rank(member.id, team))
    {
        id = member.id, user = member.userSymbolSettingData, isOwn = member.id == MyUserData.Instance!.user.id, note = "最終ログイン " + ChatCalls.When(member.lastAccessedAt),
        onClick = () => OpenProfile(member.id),
    };

    static string Rank(long id, TeamNormalData team) => id == team.leaderUserId ? "リーダー" : team.subleaderUserIds.Contains(id) ? "サブリーダー" : "メンバー";
}
