using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Takes the price of a draw, counts it, and rolls. Every tenth draw of a gacha holds one of the best.</summary>
sealed class Drawing(Request request, GachaData gacha)
{
    const int BestEvery = 10;

    readonly Odds odds = new(request.Master, gacha);
    readonly DrawCount count = request.Player.Draws[gacha.id] = DrawCount.Of(request.Player, gacha);

    public static GachaData Open(Request request, Models.Data.Gacha.ContentType content, Models.Data.Gacha.ConsumeType consume)
    {
        var gacha = request.Master.Gachas.Asked(request.Input.Int("gacha_id"));
        if (gacha.contentType != content || gacha.consumeType != consume || gacha.id == request.Master.Constant("tutorial_gacha_id")) throw Refusal.Malformed();
        Refusal.When(!Term.IsOpen(gacha, request.Now), "このガチャの開催期間は終了しました。");
        return gacha;
    }

    /// <returns>The ids drawn.</returns>
    public List<int> Pay(bool multiple)
    {
        if (multiple && gacha.hasMultiple != true) throw Refusal.Malformed();
        var done = multiple ? count.Multiple : count.Single;
        // One limit for both, as on the buttons; each kind has its own count.
        Refusal.When(gacha.limitedCount is { } most && done >= most, "このガチャを引ける回数の上限に達しています。");
        var (regular, first) = multiple ? (gacha.multipleRequiredAmount ?? 0, gacha.firstMultipleRequiredAmount) : (gacha.requiredAmount, gacha.firstRequiredAmount);
        var price = done == 0 ? first ?? regular : regular;
        if (gacha.consumeType == Models.Data.Gacha.ConsumeType.Ticket) request.Bank.PayItem(gacha.ticketItemId ?? 0, price);
        else request.Bank.PayStones(price, $"ガチャ「{gacha.name}」");
        return Roll(multiple, multiple ? gacha.multipleDrawNum ?? 1 : gacha.drawNum);
    }

    public List<int> Roll(bool multiple, int number)
    {
        var holdsBest = (count.Single + count.Multiple + 1) % BestEvery == 0;
        var drawn = Enumerable.Range(0, Math.Max(number, 1)).Select(i => odds.Draw(request.World.Dice, holdsBest && i == 0)).ToList();
        if (multiple) count.Multiple++;
        else count.Single++;
        request.Player.Record.Count(WorldCounter.GachaDrawn);
        return drawn;
    }

    /// <summary>What the odds cannot say.</summary>
    /// <param name="one">As things of its kind are counted.</param>
    /// <param name="favoured">Names of the cards that come more often.</param>
    public static GachaContentExtraTextData Promise(string one, IReadOnlyCollection<string> favoured) => new()
    {
        title = $"{BestEvery}回ごとのお約束",
        body = $"・このガチャを引くと{BestEvery}回ごとに、最初の{one}が必ず★5になります。まとめて引いたときも1回と数えます。<size=12>\n</size>・表示している提供割合は、それ以外に出るものの割合です。"
            + (favoured.Count == 0 ? "" : $"<size=12>\n</size>・「{string.Join("」「", favoured)}」は、同じ★のほかのカードより{GachaFavours.Times}倍出やすくなっています。"),
    };

    public UserGachaDrawData Count => new() { gachaId = gacha.id, drewCount = count.Single, multipleDrewCount = count.Multiple };
}
