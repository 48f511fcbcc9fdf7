using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Anybody's profile, computer players included.</summary>
sealed class Profile() : GetCall("user/profile")
{
    public override object Answer(Request request)
    {
        var (id, people, world) = (request.Input.Long("user_id"), request.People, request.World);
        if (!people.Exists(id)) throw new Refusal(Error.NoSuchUser);
        var team = world.Society.TeamOf(id);
        var rankings = new Rankings(world, request.Now);
        return new UserProfileResponse
        {
            profile = new UserProfileData
            {
                user = people.Of<UserLargeData>(id),
                team = team == null ? null : TeamView.Of(team),
                userArenaRank = people.ArenaRank(id),
                isFriend = Friends.Are(request.Player, id),
                isRequestingForFriendship = new Friends(world, request.Now).IsAsked(request.AccountId, id),
                isFactionExecutive = id == request.AccountId,
                rankOfWeeklyScoreRanking = rankings.WeekScores().Of(id)?.Place,
                rankOfUserMeritPointRanking = rankings.MeritPoints().Of(id)?.Place,
                frequentlyUsedCharacters = people.Characters(id),
                scoutStatus = new Scouting(world, request.Now).Status(request.AccountId, id),
            },
        };
    }
}
