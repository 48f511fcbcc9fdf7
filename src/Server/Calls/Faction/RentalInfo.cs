using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RentalInfo() : GetCall("arena/rental_character_info")
{
    const int Days = 7;

    public override object Answer(Request request)
    {
        var (master, start) = (request.Master, FactionCalendar.SeasonStart(request.Now));
        var lender = Rentals.Lender(master, request.Now);
        return new ArenaRentalCharacterInfoResponse
        {
            rentalMasterId = Rentals.Id(request.Now),
            startAt = start,
            endAt = start.AddDays(Days).AddSeconds(-1),
            explanation = "今週はこの顔ぶれ！\nタダで力を貸すよ",
            rentalCharacterInfoList = lender.Characters.ConvertAll(fighter => new ArenaRentalCharacterInfoData
            {
                rentalCharacterMasterId = fighter.MasterId,
                explanation = Boast(master.Characters[fighter.MasterId].jobId),
                character = FighterView.Of(master, lender, fighter),
                skillCardsName = Rentals.DeckName(master, lender, fighter),
                skillCards = lender.Cards.Where(card => card.CharacterId == fighter.Id).Select(card => CardView.Of(master, lender, card)).ToList(),
            }),
        };
    }

    /// <summary>What somebody of this job is good for.</summary>
    static string Boast(int jobId) => jobId switch
    {
        1 => "まっすぐ飛びこんで\nぶっとばす！",
        2 => "どっしり構えて\nみんなの盾に",
        3 => "遠くから\nねらい撃ち！",
        _ => "仲間のけがは\nまとめて手当て！",
    };
}
