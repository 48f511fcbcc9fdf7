using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class GearDraw(string path, Models.Data.Gacha.ConsumeType consume) : PostCall(path, refresh: true)
{
    public override object Answer(Request request)
    {
        var drawing = new Drawing(request, Drawing.Open(request, Models.Data.Gacha.ContentType.BattleItem, consume));
        var given = drawing.Pay(request.Input.Flag("is_multiple")).ConvertAll(id => request.Bank.Give(new Prize(Product.Type.BattleItem, id), "ガチャで獲得したギア"));
        return new GachaBattleItemDrawResponse
        {
            acquiredUserBattleItemIds = given.SelectMany(one => one.Gear).Select(gear => gear.Id).ToList(),
            acquiredUserGifts = given.Select(one => one.Gift).OfType<UserGiftData>().ToList(),
            userGachaDraw = drawing.Count,
        };
    }
}
