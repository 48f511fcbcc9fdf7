using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>Builds what a screen is opened with from the short text of a link, and says why if it cannot.</summary>
public sealed partial class HalvoSceneChanger
{
    const string Ended = "期間終了";

    static readonly Dictionary<string, Func<string?, object?, object?>> builders = new()
    {
        ["Halvo.FriendScene"] = (text, _) => new FriendScene.SceneParam(FriendTab(text)),
        ["Halvo.GachaTopScene"] = Gacha,
        ["Halvo.FactionTopScene"] = (_, _) => new FactionTopScene.Param(default, null, From),
        ["Halvo.StoryCitadelScenarioScene"] = (_, _) => new StoryFactionScenarioSceneParam(null, null),
        ["Halvo.ArenaTopScene"] = (_, _) => new ArenaTopScene.Param(From),
        ["Halvo.MyTeamScene"] = (text, _) => MyUserData.Instance?.team != null ? text : throw new HalvoSceneChangeException("チームに所属していません。", "エラー"),
        ["Halvo.MissionWindow"] = (text, _) => new MissionWindow.Param(MissionTab(text), null),
        ["Halvo.ShopTopScene"] = (_, _) => new ShopTopScene.Param(true, From),
        ["Halvo.CafeTopScene"] = (_, _) => new CafeTopScene.Param(false, From),
        ["Halvo.CafeTransferTopScene"] = (_, _) => new CafeTransferTopScene.Param(null, From),
        ["Halvo.CafeTransferTeamScene"] = (_, _) => CafeTransferTeam(),
        ["Halvo.HelpTopScene"] = (text, _) => Help(text),
        ["Halvo.SNSMailEditPopupWindow"] = (text, _) =>
            long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var userId)
                ? new SNSMailEditPopupWindow.Param(userId)
                : throw new HalvoSceneChangeException("指定されたユーザは存在しません。", "エラー"),
        ["Halvo.CollectionTopScene"] = (_, from) => new CollectionTopScene.Param(From, from),
        ["Halvo.CollectionListScene"] = Collection,
        ["Halvo.CollectionWishboardScene"] = (_, _) => new CollectionWishboardScene.Param(From),
        ["Halvo.StoryEventEpisodeScene"] = (text, from) =>
            new StoryEventEpisodeSceneParam(string.IsNullOrEmpty(text) ? null : Number(text, "エピソード"), null, null, From, from),
        ["Halvo.EventPageTabScene"] = EventPage,
        ["Halvo.EventPageGachaTabScene"] = (text, _) => text,
    };

    static string From => Scenes.currentMainScene?.FullName ?? "";

    /// <summary>The first gacha of the list that is open now.</summary>
    public static Operation<object> GetParamAsyncForGachaScene(string? paramStr, object? fromSceneParam) => Build(() => Gacha(paramStr, fromSceneParam));

    static Operation<object> PreOpenSceneAndGetSceneParamAsync(string sceneName, string? param, object? fromSceneParam)
    {
        // The home has a mission button of its own, with its counters.
        if (sceneName != "Halvo.MissionWindow" || Scenes.GetActiveScene<MyPageTopScene>() is not { } home) return Build(() => builders[sceneName](param, fromSceneParam));
        home.OnClickMissionButton();
        return Operation<object>.Canceled;
    }

    static Operation<object> Build(Func<object?> build)
    {
        try
        {
            return Operation<object>.Complete(build()!);
        }
        catch (HalvoSceneChangeException error)
        {
            return Operation<object>.Fault(error);
        }
    }

    static FriendScene.Tab FriendTab(string? text)
    {
        switch (text)
        {
            case "list": return FriendScene.Tab.List;
            case "wait_accept": return FriendScene.Tab.WaitAccept;
            case "request": return FriendScene.Tab.Request;
            case "find_user": return FriendScene.Tab.FindUser;
            default:
                Debug.LogError("フレンドシーンに渡す変数が未定義です:" + text);
                return FriendScene.Tab.List;
        }
    }

    static int MissionTab(string? text) => text switch
    {
        "normal" => 0,
        "weekly" => 2,
        "event" => 3,
        _ => 1,
    };

    static object Gacha(string? text, object? from)
    {
        var known = (text ?? "").Split('?')
            .Select(part => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? GachaData.Get(id) : null)
            .OfType<GachaData>().ToList();
        if (known.Find(gacha => gacha.IsOpen(DateTimeUtil.Now)) is { } open) return new GachaTopScene.Param(open.id, From, from, false);
        throw known.Count > 0
            ? new HalvoSceneChangeException("対象のガチャは開催期間が終了しました。", Ended)
            : new HalvoSceneChangeException("ガチャの指定に誤りがあります。", "エラー");
    }

    static object CafeTransferTeam()
    {
        var level = ConstData.Get("release_function_team_transfer_character_level");
        if (MyUserData.GetMaxCharacterLevel() < level)
            throw new HalvoSceneChangeException(
                $"チームに移籍、所属するには\n<color=#E71858>キャラレベルが{level}</color>に到達している\nキャラが1人以上必要です", "チーム所属・移籍ができません");
        if (CafeTransferTopScene.IsTransferDayLimit()) throw new HalvoSceneChangeException("前回の移籍から24時間以内のため移籍できません。", "制限");
        return new CafeTransferTeamScene.Param(null, From);
    }

    static object Help(string? text)
    {
        var id = string.IsNullOrEmpty(text) ? 0 : Number(text, "ヘルプ");
        if (id > 0 && HelpData.FindByHelpId(id) == null) throw new HalvoSceneChangeException("指定されたヘルプは存在しません。", "エラー");
        return new HelpTopScene.Param(id, HelpTopScene.FromSceneType.Default, From);
    }

    static object Collection(string? text, object? from)
    {
        var collection = CollectionData.GetById(Number(text, "コレクション")) ?? throw new HalvoSceneChangeException("指定されたコレクションは存在しません。", "エラー");
        return collection.IsOpen(DateTimeUtil.Now)
            ? new CollectionListScene.Param(collection.id, From, from)
            : throw new HalvoSceneChangeException("対象のコレクションの交換は終了しています。", Ended);
    }

    /// <summary>The text is the event's number, or a list that names it among other things.</summary>
    static object EventPage(string? text, object? from)
    {
        const string name = "event_id=";
        var number = (text ?? "").Split(',').FirstOrDefault(part => part.StartsWith(name, StringComparison.Ordinal))?[name.Length..] ?? text;
        var page = EventMasterData.Get(Number(number, "イベント")) ?? throw new HalvoSceneChangeException("対象のイベントは存在しません。", "エラー");
        return page.IsOpen() || page.IsTeaserOpen()
            ? new EventPageTabScene.Param(text, From, from, null)
            : throw new HalvoSceneChangeException(ErrorData.Get((int)ErrorData.ErrorId.EventOutOfDate, "").message, Ended);
    }

    static int Number(string? text, string what) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new HalvoSceneChangeException(what + "の指定に誤りがあります。", "エラー");
}
