using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.EventPage;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The cards that a gacha has in store, panel by panel, and the way to it.</summary>
public sealed class EventPageGachaTabScene : EventPageScene, ILinkTarget
{
    const float Peek = 100;

    static readonly int[] hotSkills = [14001, 14002, 14003, 14004];
    static readonly int[] recommendedSkills = [34001, 34002, 34003, 34004, 34005, 34006, 35001, 35002, 35003];

    [Layout] Text endAtText = null!;

    int gachaId;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        if (sceneParam is not string text) return;
        eventPageName = Read(text, "page_name=") ?? "";
        gachaId = ReadNumber(text, "gacha_id=");
        var eventId = ReadNumber(text, "event_id=");
        replacer.dict["event_id"] = eventId.ToString(CultureInfo.InvariantCulture);
        replacer.dict["event_page_gacha_tab_content"] = "event_page_gacha_tab_content_" + ReadNumber(text, "content_id=");
        if (EventMasterData.Get(eventId) is not { } row) return;
        replacer.dict["event_name"] = row.name;
        endAtText.Value = row.endAt.ToString("開催期間:M月d日HH:mmまで", CultureInfo.InvariantCulture);
    }

    public override void InitAsync(Action onComplete)
    {
        replacer.dict["most_valuable_skill_id"] = "35004";
        PutSkills("hot_skill", hotSkills);
        PutSkills("recommend_skill", recommendedSkills);
        LoadPage(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        ShowFrame(replacer.dict.GetValueOrDefault("event_name", "イベントガチャ"), OnClickBackButton);
    }

    public static object? ReadLink(string? text, object? from) => text;

    protected override void Init()
    {
        base.Init();
        endAtText.Value = "";
    }

    protected override void OnLoadPageComplete()
    {
        if (container.page is GachaTabPage page) ShowContents(page.contents, page.tabName);
    }

    /// <summary>The neighbours of a panel look in from both sides.</summary>
    protected override float Offset(int index) =>
        shownContents.Take(index).Zip(shownContents.Skip(1), (one, next) => (root.Width + next.Width) / 2 - Peek).Sum();

    void PutSkills(string key, int[] skills)
    {
        foreach (var (i, id) in skills.Index())
        {
            replacer.dict[$"{key}_id_{i}"] = id.ToString(CultureInfo.InvariantCulture);
            replacer.dict[$"{key}_job_{i}"] = SkillData.Get(id)?.GetUsableLabel() ?? "";
        }
    }

    void OnClickBackButton()
    {
        if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    [Layout] void OnClickGoToGacha() => sceneManager.ChangeScene<GachaTopScene>(gachaId);
}
