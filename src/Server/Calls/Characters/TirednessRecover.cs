using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>One drink takes all tiredness away.</summary>
sealed class TirednessRecover() : PostCall("character/tiredness/recover", refresh: true)
{
    public override object? Answer(Request request)
    {
        var fighter = Owned.Fighter(request);
        var drink = request.Player.Items.FirstOrDefault(item => item.Value > 0 && request.Master.Items[item.Key].category == Item.Category.RecoverTirednessItem).Key;
        Refusal.When(drink == 0, "回復アイテムがありません。");
        request.Bank.PayItem(drink, 1);
        (fighter.Tiredness, fighter.TiredAt) = (0, request.Now);
        return null;
    }
}
