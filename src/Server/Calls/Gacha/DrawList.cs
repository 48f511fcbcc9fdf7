using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A row for every gacha, zeros too: without one the client never shows the price of the first draw.</summary>
sealed class DrawList() : GetCall("gacha/user_gacha_draw_list")
{
    public override object Answer(Request request) => new UserGachaDrawListResponse
    {
        userGachaDrawList = request.Master.Gachas.All.Select(gacha =>
        {
            var count = DrawCount.Of(request.Player, gacha);
            return new UserGachaDrawData { gachaId = gacha.id, drewCount = count.Single, multipleDrewCount = count.Multiple };
        }).ToList(),
    };
}
