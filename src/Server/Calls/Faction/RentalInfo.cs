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
            explanation = "育てたキャラをお貸しします。\nすぐにアリーナへ出られますよ！",
            rentalCharacterInfoList = lender.Characters.ConvertAll(fighter => new ArenaRentalCharacterInfoData
            {
                rentalCharacterMasterId = fighter.MasterId,
                explanation = $"レベル{fighter.Level}まで育てました。",
                character = FighterView.Of(master, lender, fighter),
                skillCardsName = Rentals.DeckName(master, lender, fighter),
                skillCards = lender.Cards.Where(card => card.CharacterId == fighter.Id).Select(card => CardView.Of(master, lender, card)).ToList(),
            }),
        };
    }
}
