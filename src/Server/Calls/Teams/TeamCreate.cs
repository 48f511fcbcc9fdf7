using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamCreate() : PostCall("team/create", refresh: true)
{
    const int JoinSeconds = 15, Askers = 3;

    public override object? Answer(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var society = world.Society;
        Refusal.When(society.TeamOf(player.Id) != null, "すでにチームに所属しています。");
        var team = new TeamState
        {
            // Never that of a team that is gone: its posts and requests are still there.
            Id = (int)world.Meta.NextId(),
            FactionId = player.FactionId,
            Name = TypedText.Name(request.Input.Text("team_name")),
            IsPrivate = request.Input.Flag("is_private"),
            LeaderId = player.Id,
            Requirement = new TeamRequirementData
            {
                playStyle = TeamRequirement.PlayStyle.Unspecified,
                activityTime = TeamRequirement.ActivityTime.Unspecified,
                comment = "よろしくお願いします！",
            },
        };
        team.Code = $"{100_000 + team.Id * 7919L % 900_000}";
        society.Teams.Add(team);
        society.Join(team, player.Id, now);
        new JoinRequests(world, now).Withdraw(player.Id);
        // Players without a team of their own soon want to come in.
        var free = world.Master.Bots.All.Where(bot => bot.factionId == player.FactionId && society.TeamOf(bot.id)?.LeaderId != bot.id).TakeLast(Askers);
        foreach (var (bot, i) in free.Select((bot, i) => (bot, i))) new JoinRequests(world, now).Announce(team, bot.id, (i + 1) * JoinSeconds);
        return null;
    }
}
