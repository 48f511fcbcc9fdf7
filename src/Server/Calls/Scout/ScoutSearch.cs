using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Players of the faction who look for a team.</summary>
sealed class ScoutSearch() : GetCall("scout/search")
{
    const int Most = 20;

    public override object Answer(Request request)
    {
        var (world, team, input) = (request.World, Teams.LedOrAssisted(request), request.Input);
        var (style, time) = ((TeamRequirement.PlayStyle)input.Int("play_style"), (TeamRequirement.ActivityTime)input.Int("activity_time"));
        var sent = new Scouting(world, request.Now).SentBy(team.Id);
        return new ScoutSearchResponse
        {
            userScouts = world.Master.Bots.All.Where(bot => bot.factionId == team.FactionId && !team.Members.Exists(member => member.UserId == bot.id))
                .Select(bot => (bot, Wish: Wish(bot)))
                .Where(found => style == TeamRequirement.PlayStyle.Any || found.Wish.playStyle == style)
                .Where(found => time == TeamRequirement.ActivityTime.Any || found.Wish.activityTime == time)
                .Take(Most).Select(found =>
                {
                    var person = request.People.WithTeam(found.bot.id);
                    return new UserScoutWithRequirementData
                    {
                        user = person.user, team = person.team, requirement = found.Wish, teamScoutRequestId = sent.Find(offer => offer.Owner == found.bot.id)?.Id,
                    };
                }).ToList(),
        };
    }

    static TeamRequirementData Wish(Bot bot) => new()
    {
        playStyle = (TeamRequirement.PlayStyle)(1 + bot.id % 4),
        activityTime = (TeamRequirement.ActivityTime)(1 + bot.id % 3),
        comment = bot.comment,
        registered = true,
    };
}
