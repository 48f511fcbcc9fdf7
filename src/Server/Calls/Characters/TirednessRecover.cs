using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>One drink takes all tiredness away.</summary>
sealed class TirednessRecover() : PostCall("character/tiredness/recover", refresh: true)
{
    public override object? Answer(Request request)
    {
        var fighter = Owned.Fighter(request);
        var drink = request.Player.Items.Keys.FirstOrDefault(id => request.Master.Items[id].category == Item.Category.RecoverTirednessItem);
        Refusal.When(drink == 0, "回復アイテムがありません。");
        request.Bank.PayItem(drink, 1);
        (fighter.Tiredness, fighter.TiredAt) = (0, request.Now);
        return null;
    }
}
