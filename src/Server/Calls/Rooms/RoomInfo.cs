using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Everything about the player's room, as it is now.</summary>
sealed class RoomInfo() : GetCall("room/info")
{
    const int RookieBattles = 10;

    public override object Answer(Request request)
    {
        var (lobby, _) = Gathering.Own(request);
        var wars = new Wars(request.World, request.Now);
        var war = wars.Today.Find(war => war.id == lobby.PhaseWarId) ?? throw new Refusal(Error.RoomUnknown);
        var spot = request.World.WarMap.Spots.Find(spot => spot.SpotId == war.spot.spotId)!;
        PhaseWarFactionData Side(bool isOwn)
        {
            var entry = war.entries.Find(entry => entry.factionId == lobby.FactionId == isOwn)!;
            return new PhaseWarFactionData { factionId = entry.factionId, score = entry.score };
        }
        return new RoomInfoResponse
        {
            room = new RoomWithSpotData
            {
                id = lobby.Id,
                privacyType = (Room.PrivacyType)lobby.Privacy,
                password = lobby.Password,
                memberWantedUntil = lobby.WantedUntil,
                userId = lobby.OwnerId,
                teamId = lobby.TeamId,
                factionId = lobby.FactionId,
                targetFactionId = Side(isOwn: false).factionId,
                phaseWarId = lobby.PhaseWarId,
                status = lobby.Status,
                userNum = lobby.Members.Count,
                maxUserNum = lobby.Size,
                seasonSpot = wars.Spot<SeasonSpotData>(spot),
                situation = new PhaseWarSituationData { ally = Side(isOwn: true), opponent = Side(isOwn: false) },
            },
            roomUsers = lobby.Members.ConvertAll(member => Member(request, member)),
            matchingCancelAt = lobby.Status == Room.RoomStatus.Matching ? lobby.CancelAt : null,
            stageId = request.Master.Spots[spot.SpotId].stageId,
            executeAt = request.Now,
        };
    }

    static RoomUserData Member(Request request, LobbyMember member)
    {
        var (master, owner) = (request.Master, Party.Owner(request.World, member, request.Now));
        return new RoomUserData
        {
            user = request.People.Of<UserMinimumData>(member.UserId),
            characters = Party.Fighters(member, owner).ConvertAll(fighter => FighterView.Normal<CharacterNormalData>(master, owner, fighter)),
            characterId = member.CharacterId,
            characterSkillCards = owner.Cards.Where(card => card.CharacterId == member.CharacterId).Select(card => CardView.Of(master, owner, card)).ToList(),
            status = member.Status,
            joinedAt = member.JoinedAt,
            isRookie = member.IsHuman && owner.Ranks.Battles < RookieBattles,
            characterIdTime = member.ChangedAt,
            statusTime = member.ChangedAt,
        };
    }
}
