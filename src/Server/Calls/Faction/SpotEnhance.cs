using System;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Rubies for a spot of the own faction. It takes no more than its highest level asks for.</summary>
sealed class SpotEnhance() : PostCall("spot/enhance")
{
    public static int Allowance(Request request) =>
        request.Master.Constant("max_spot_enhance_count") - request.Player.Record.Used(Limits.SpotEnhance, Clock.GameDay(request.Now));

    public static DateTime NextReset(DateTime now) => Clock.GameDay(now).AddHours(29);

    public override object Answer(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var (spot, ruby) = (SpotInfo.Asked(request, "season_spot_id"), request.Input.Int("ruby"));
        if (ruby <= 0) throw Refusal.Malformed();
        var isOpen = FactionCalendar.Phase(now).GetEnhanceSpotPeriod(now) == PhaseData.EnhanceSpotPeriod.InPeriod;
        if (!isOpen || spot.OwnerFactionId != player.FactionId || new Wars(world, now).IsFought(spot.SpotId)) throw new Refusal(Error.EnhancementClosed);
        var left = SpotLevels.Left(request.Master, spot);
        if (left == 0) throw new Refusal(Error.TopLevel);
        ruby = Math.Min(ruby, left);
        Refusal.When(ruby > Allowance(request), "今日はこれ以上拠点を強化できません。");
        request.Bank.PayRubies(ruby);
        player.Record.Spend(Limits.SpotEnhance, Clock.GameDay(now), ruby);
        player.Record.Count(WorldCounter.RubyGiven, ruby);
        player.Ranks.MeritPoint += ruby;
        SpotLevels.Raise(request.Master, spot, ruby);
        return new SpotEnhanceResponse
        {
            seasonSpot = new Wars(world, now).Spot<SeasonSpotData>(spot),
            rubySpotEnhanceRemainingCount = Allowance(request),
            rubySpotEnhanceRemainingCountNextResetAt = NextReset(now),
            rubyHavingAmount = player.Purse.Rubies,
            userMeritPointRanking = Merit(request),
        };
    }

    /// <summary>The player's place; before the first points there is none.</summary>
    public static UserMeritPointRankingData Merit(Request request) =>
        new Rankings(request.World, request.Now).MeritPoints().Of(request.AccountId) is { } own ? new() { rank = own.Place, meritPoint = own.Score } : new();
}
