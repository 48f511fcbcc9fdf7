using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The faction's paper: how the wars of the last days have ended, the latest first.</summary>
static class WarNews
{
    const int Most = 8;
    static readonly DateTime First = new(2024, 1, 1);

    public static List<FactionNewsData> Of(Request request)
    {
        var (master, own) = (request.Master, request.Player.FactionId);
        var news = request.World.WarHistory.Phases.OrderByDescending(static phase => phase.Id)
            .SelectMany(phase => phase.Wars.Where(war => war.entries.Exists(entry => entry.factionId == own)).Select(war => Write(master, own, phase, war))).Take(Most).ToList();
        if (news.Count == 0) news.Add(FirstEdition(request.Now));
        return news;
    }

    /// <summary>For the first day, on which no war has ended yet.</summary>
    static FactionNewsData FirstEdition(DateTime now) => new()
    {
        subject = "創刊！ 一面はまだ空いてます",
        body = "抗争の結果は、次の朝からここに載ります。\n最初の写真は、勝った人のドヤ顔です。",
        createdAt = now.Date,
    };

    static FactionNewsData Write(Master master, int own, SettledPhase phase, PhaseWarForScheduleData war)
    {
        var (ours, theirs) = (war.entries.Find(entry => entry.factionId == own)!, war.entries.Find(entry => entry.factionId != own)!);
        var (spot, rival) = (master.Spots[war.spot!.spotId].name, master.Document.factions.Find(row => row.id == theirs.factionId)?.name ?? "");
        var (isWon, isOurs, isHome) = (war.winFactionId == own, war.defenseFactionId == own, master.Spots[war.spot!.spotId].spotType == Spot.SpotType.Home);
        var (subject, story) = (isWon, isOurs) switch
        {
            (true, true) => ($"{spot}、守りきる！", $"{rival}の攻めを、みんなでしのいだ。\n朝、看板はいつもの場所に出ていた。"),
            // A home is never taken, only weakened.
            (true, false) when isHome => ($"号外！ {spot}に踏みこんだ！", $"{rival}の本拠地の旗は、まだ立っている。\nでも、看板は半分いただいてきた。"),
            (false, true) when isHome => ($"{spot}、踏みこまれる", $"{rival}に、看板を半分持っていかれた。\n本拠地の旗は、まだ立っている。"),
            (true, false) => ($"号外！ {spot}を取った！", $"{rival}の旗がおりて、うちの旗が上がった。\n近所から、祝いのおにぎりが山ほど届いた。"),
            (false, true) => ($"{spot}、取られる", $"{rival}に、あと一歩とどかなかった。\nくやしさは、次の一戦まで取っておこう。"),
            _ => ($"{spot}、あと一歩", $"{rival}の守りはかたかった。\n道はもう覚えた。次は奥まで行ける。"),
        };
        return new FactionNewsData
        {
            id = war.id,
            subject = subject,
            body = $"{story}\n\nうち　{Points(ours)}点\n{rival}　{Points(theirs)}点",
            createdAt = First.AddDays(phase.Id / 2 + 1).AddSeconds(-1),
        };
    }

    static string Points(PhaseWarEntryData entry) => entry.score.ToString("#,0", CultureInfo.InvariantCulture);
}
