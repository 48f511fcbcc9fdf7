using System.Linq;

namespace Halvo.Server;

/// <summary>A player who wants to be invited soon hears from two teams.</summary>
sealed class ScoutWish(string path) : PostCall(path)
{
    const int Offers = 2;

    public override object? Answer(Request request)
    {
        var (world, player) = (request.World, request.Player);
        var isNew = player.Settings.ScoutWish == null;
        player.Settings.ScoutWish = RecruitmentEdit.Read(request.Input);
        if (!isNew) return null;
        var scouting = new Scouting(world, request.Now);
        var open = scouting.Offers(player.Id);
        var teams = world.Society.Recommended(player.Id, player.FactionId).Where(team => team.LeaderId != null && !open.Exists(offer => offer.Value.TeamId == team.Id));
        foreach (var team in teams.Take(Offers)) scouting.Invite(team.Id, team.LeaderId!.Value, player.Id);
        return null;
    }
}
