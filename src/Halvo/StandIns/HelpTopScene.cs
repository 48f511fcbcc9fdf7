using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Xml;

namespace Halvo;

/// <summary>One page of the help, or all of them.</summary>
public sealed class HelpTopScene : SceneRoot, ILinkTarget
{
    [Layout] XMLPageView page = null!;
    [Layout] ScrollView scroll = null!;

    Param? param;

    public enum FromSceneType { Default = 0, Top = 1, SeasonDetail = 2 }

    public override void InitWithParam(object sceneParam)
    {
        param = sceneParam as Param;
        var pages = MasterData.helps.Where(help => !help.isCategory && help.GetIsAvailable() && (param is not { helpId: > 0 } || help.helpId == param.helpId));
        page.Show($"<post>{string.Concat(pages.Select(Write))}</post>").OnCompleted(_ => scroll.VerticalPosition = 1);
    }

    public override bool TryBack()
    {
        OnClickBack();
        return true;
    }

    static string Write(HelpData help) =>
        $"<div font-size=\"28\"><span color=\"#FFD21F\">{help.title}</span></div>{help.body.Replace("<post>", "").Replace("</post>", "")}<padding value=\"1\"/>";

    [Layout]
    void OnClickBack()
    {
        if (param is { fromSceneType: FromSceneType.Top }) TopScene.ReturnToTopSceneSafe();
        else if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    public static object ReadLink(string? text, object? from)
    {
        var id = string.IsNullOrEmpty(text) ? 0 : HalvoSceneChanger.ReadNumber(text, "ヘルプ");
        if (id > 0 && HelpData.FindByHelpId(id) == null) throw new HalvoSceneChangeException("指定されたヘルプは存在しません。", "エラー");
        return new Param(id, FromSceneType.Default, HalvoSceneChanger.From);
    }

    public sealed record Param(int helpId, FromSceneType fromSceneType, string fromScene);
}
