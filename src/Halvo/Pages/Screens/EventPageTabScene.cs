using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.Json;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.EventPage;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Util;

namespace Halvo;

/// <summary>What an event is about, panel by panel, and the way to it.</summary>
public sealed class EventPageTabScene : EventPageScene, ILinkTarget, IFollowsClock
{
    static readonly DateTimeFormatInfo japanese = new() { AbbreviatedDayNames = ["日", "月", "火", "水", "木", "金", "土"] };

    [Layout] Text endAtText = null!;
    [Layout] GenericButton transitionButton = null!;
    [Layout] SceneObject explanationButton = null!;
    [Layout] SceneObject footer = null!;

    Param param = new("", "", null, null);
    List<ContentAnimationSupporter?> animations = [];

    int eventId;
    DateTime filledAt;

    bool IsTeaser => replacer.dict.ContainsKey("is_teaser");

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as Param ?? new Param(sceneParam as string, "", null, null);
        if (param.fromSceneParam != null) sceneManager.RemoveLastHistory();
        var text = param.paramStr ?? "";
        eventPageName = Read(text, "page_name=") ?? "";
        eventId = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : ReadNumber(text, "event_id=");
        replacer.dict["event_page_tab_content"] = "event_page_tab_content_" + ReadNumber(text, "content_id=");
    }

    public override void InitAsync(Action onComplete) => Ask(() =>
    {
        container.getOrigin = () => param;
        LoadPage(onComplete);
    }, error =>
    {
        base.InitAsync(onComplete);
        sceneManager.CancelLoading(() => TellWhyClosed(error));
    });

    public override void StartScene()
    {
        base.StartScene();
        ShowFrame(replacer.dict.GetValueOrDefault("title", "イベント"), OnClickBackButton);
    }

    /// <summary>What was announced begins, a day less is left, or all is over.</summary>
    public bool FollowClock(DateTime now)
    {
        if (EventMasterData.Get(eventId) is not { } row || container.page == null) return true;
        var isOver = !row.IsOpen() && !row.IsTeaserOpen();
        if (!isOver && now.Date == filledAt.Date && IsTeaser == now < row.startAt) return true;
        if (generalPopupManager.popupCount > 0 || sceneManager.isChanging || comicTransition.isExecute) return false;
        if (isOver) PopupUtil.ShowAlert(HalvoSceneChanger.Ended, ErrorData.Get((int)ErrorData.ErrorId.EventOutOfDate, "").message + "\nマイページに戻ります。").OnClose(() => sceneManager.ChangeScene<MyPageScene>());
        else Ask(RenewPage, _ => filledAt = default);
        return true;
    }

    /// <summary>The text is the event's number, or a list that names it among other things.</summary>
    public static object ReadLink(string? text, object? from)
    {
        var page = EventMasterData.Get(HalvoSceneChanger.ReadNumber(Read(text ?? "", "event_id=") ?? text, "イベント"))
            ?? throw new HalvoSceneChangeException("対象のイベントは存在しません。", "エラー");
        return page.IsOpen() || page.IsTeaserOpen()
            ? new Param(text, HalvoSceneChanger.From, from, null)
            : throw new HalvoSceneChangeException(ErrorData.Get((int)ErrorData.ErrorId.EventOutOfDate, "").message, HalvoSceneChanger.Ended);
    }

    /// <summary>As long as the page wants its first animation to wait.</summary>
    public IEnumerator CoWaitBeforePlayStartAnimation(Action onComplete)
    {
        if (float.TryParse(replacer.dict.GetValueOrDefault("init_wait_seconds"), CultureInfo.InvariantCulture, out var seconds)) yield return new WaitSeconds(seconds);
        onComplete();
    }

    protected override void OnChangeContent(int now, int before)
    {
        if (now != before) animations.ElementAtOrDefault(before)?.ResetAnimation();
        animations.ElementAtOrDefault(now)?.PlayAnimation();
    }

    void Ask(Action onAnswer, Action<Exception?> onRefusal)
    {
        filledAt = DateTimeUtil.Now;
        replacer.dict["setup_date_time"] = filledAt.ToString("yyyy/M/d HH:mm:ss", CultureInfo.InvariantCulture);
        replacer.dict["event_id"] = eventId.ToString(CultureInfo.InvariantCulture);
        if (EventMasterData.Get(eventId) is { } row) ReadRow(row);
        Services.Get<EventService>().Info(eventId, ct).OnCompleted(call =>
        {
            if (!call.Success)
            {
                onRefusal(call.Exception);
                return;
            }
            // Without them the page can still say what it knows.
            Guard.Run(() => ReadParameters(call.Result.parameters));
            onAnswer();
        });
    }

    void ReadRow(EventMasterData row)
    {
        endAtText.Value = row.endAt.ToString("開催期間:M月d日(ddd)HH:mmまで", japanese);
        Mark("is_story", row.isStory);
        Mark("is_mission", row.isMission);
        Mark("is_gacha", row.isGacha);
        Mark("is_collection", row.isCollection);
        if (row.teaserStartAt is { } teaser) Mark("is_teaser", teaser <= DateTimeUtil.Now && DateTimeUtil.Now < row.startAt);

        void Mark(string key, bool isSet)
        {
            if (isSet) replacer.dict[key] = "1";
            else replacer.dict.Remove(key);
        }
    }

    void ReadParameters(string parameters)
    {
        using var document = JsonDocument.Parse(parameters);
        foreach (var member in document.RootElement.EnumerateObject()) replacer.dict[member.Name] = member.Value.ToString();
        eventPageName = replacer.dict.GetValueOrDefault("page_name", eventPageName);
    }

    protected override void OnLoadPageComplete()
    {
        if (container.page is not TabPage page) return;
        var (shown, names) = (new List<UiRect>(), new List<string>());
        animations = [];
        for (var i = 0; i < page.contents.Length; i++)
        {
            var type = page.tabPageTypes.ElementAtOrDefault(i);
            var isShown = shown.Count < tabButtons.Length && (type == TabPage.TabPageType.Always || type == (IsTeaser ? TabPage.TabPageType.Teaser : TabPage.TabPageType.Main));
            page.contents[i].Object.Active = isShown;
            if (!isShown) continue;
            shown.Add(page.contents[i]);
            names.Add(page.tabName.ElementAtOrDefault(i) ?? "");
            animations.Add(page.animations.ElementAtOrDefault(i));
            animations[^1]?.InitAnimation();
        }
        ShowContents([.. shown], [.. names]);
        transitionButton.Object.Active = IsTeaser ? page.isEnabledTransitionButtonDuringTeaser : page.transitionButtonName != "";
        transitionButton.text = page.transitionButtonName;
        footer.Active = shown.Count > 1 || transitionButton.Object.Active;
        explanationButton.Active = !IsTeaser && replacer.dict.ContainsKey("explanation");
    }

    void TellWhyClosed(Exception? error)
    {
        if (ErrorData.GetFromException(error) is { } row && row.errorId == ErrorData.ErrorId.EventOutOfDate)
            PopupUtil.ShowAlert("期間終了", row.message).OnClose(() => param.onCompleteCancelLoading?.Invoke());
    }

    [Layout]
    void OnClickTransitionButton()
    {
        if (replacer.dict.TryGetValue("transition_target_scene_name", out var scene))
            HalvoSceneChanger.Instance.ComicTransition(comicTransition, scene, replacer.dict.GetValueOrDefault("transition_target_scene_param", ""), param);
        else Debug.Log("transition_target_scene_nameキーが設定されていません");
    }

    [Layout] void OnClickExplanationButton() => container.ShowExplanation();

    void OnClickBackButton()
    {
        if (param.fromScene != "") HalvoSceneChanger.Instance.ChangeScene(param.fromScene, param.fromSceneParam, null);
        else if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    /// <param name="onCompleteCancelLoading">Told when the player has read that the event is over.</param>
    public sealed record Param(string? paramStr, string fromScene, object? fromSceneParam, Action? onCompleteCancelLoading);
}
