using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>At the café one finds a team: among those with a free place, or by its code.</summary>
public abstract class TeamSearchScene : SocialScene
{
    static TeamService Service => Services.Get<TeamService>();

    /// <summary>How it was opened makes no difference.</summary>
    public override void InitWithParam(object sceneParam) { }

    protected override void Load(int part)
    {
        if (people.page == 0)
            people.Take(Service.Recommended(TeamRequirement.TeamSearchPrivacyType.Any, TeamRequirement.PlayStyle.Any, TeamRequirement.ActivityTime.Any, ct), answer => answer.teamInfoList.Select(Row), "いまは空きのあるチームがありません");
        else
            people.Take(Service.SearchByTeamCode(people.typedCode, ct), answer => [Row(answer.team)], "");
    }

    protected override void OnClickBack()
    {
        if (sceneManager.previousMainScene == typeof(MyPageMapScene)) sceneManager.ChangeScene<MyPageMapScene>(MyPageMapScene.Area.G_Shop);
        else base.OnClickBack();
    }

    SocialRowData Row(TeamLargeData team) => new(null!, team.name, team.comment)
    {
        id = team.id, team = team.teamSymbolSettingData, note = $"{team.userNum}/{team.maxUserNum}人", isOwn = team.id == MyUserData.Instance!.team?.id,
        onClick = () => GeneralTeamProfilePopupScene.Open(sceneManager, team.id, GeneralTeamProfilePopupScene.View.Info, null),
        yes = team.id == MyUserData.Instance!.team?.id ? null : new(team.isPrivate ? "申請" : "入る", () => Ask(team)),
    };

    void Ask(TeamLargeData team)
    {
        if (CafeTransferTopScene.IsTransferDayLimit()) PopupUtil.ShowAlert("制限", "前回の移籍から24時間以内のため移籍できません。");
        else if (MyUserData.Instance!.team is { } own) PopupUtil.ShowConfirm("移籍", $"{Markup.Escape(own.name)}を抜けて\n{Markup.Escape(team.name)}に移りますか？", isOk => Join(team, isOk));
        else PopupUtil.ShowConfirm("チームに加入", $"{Markup.Escape(team.name)}に入りますか？", isOk => Join(team, isOk));
    }

    void Join(TeamLargeData team, bool isSure)
    {
        if (!isSure) return;
        if (team.isPrivate) people.Do(() => Services.Get<TeamJoinRequestService>().Request(team.id, ct), "加入を申請しました。\n返事を待ちましょう。");
        else people.Do(() => Service.Transfer(team.id, ct), $"{Markup.Escape(team.name)}の仲間になりました！", () => sceneManager.ChangeScene<MyTeamScene>());
    }
}
