using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Rubies for a leader. Every reward whose sum is reached goes to the present box.</summary>
sealed class GiveTribute() : PostCall("devote")
{
    public override object Answer(Request request)
    {
        var (player, master, now) = (request.Player, request.Master, request.Now);
        var (npcId, ruby) = (request.Input.Int("npc_id"), request.Input.Int("ruby"));
        if (ruby <= 0 || !Bonds.Leaders(master, player.FactionId).Contains(npcId)) throw Refusal.Malformed();
        if (FactionCalendar.IsOffSeason(now)) throw new Refusal(Error.TributeClosed);
        request.Bank.PayRubies(ruby);
        var before = player.Tributes.GetValueOrDefault(npcId);
        player.Tributes[npcId] = before + ruby;
        player.Record.Count(WorldCounter.RubyGiven, ruby);
        player.Ranks.MeritPoint += ruby;
        foreach (var reward in master.Document.devoteRubyRewardMasters.Where(row => row.npcId == npcId && row.devoteRuby > before && row.devoteRuby <= before + ruby))
            Gifts.Add(request.World, player.Id, reward, "献上のお礼", now);
        if (request.World.Society.TeamOf(player.Id) is { } team) new Bonds(request.World, now).Give(team, npcId, ruby);
        return new DevoteResponse
        {
            userNpcBonds = DevoteInfo.OfPlayer(request),
            teamNpcBonds = DevoteInfo.OfTeam(request),
            currentPhase = FactionCalendar.Phase(now),
            rubyHavingAmount = player.Purse.Rubies,
            userMeritPointRanking = SpotEnhance.Merit(request),
        };
    }
}
