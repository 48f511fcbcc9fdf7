using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CardDraw(string path, Models.Data.Gacha.ConsumeType consume) : PostCall(path, refresh: true)
{
    public override object Answer(Request request)
    {
        var drawing = new Drawing(request, Drawing.Open(request, Models.Data.Gacha.ContentType.SkillCard, consume));
        return Give(request, drawing, drawing.Pay(multiple: false));
    }

    public static GachaSkillCardDrawResponse Give(Request request, Drawing drawing, List<int> skillIds)
    {
        var cards = new Cards(request.World, request.Player, request.Now);
        return new GachaSkillCardDrawResponse { acquiredSkillCards = skillIds.ConvertAll(id => cards.Add(id, 1)), userGachaDraw = drawing.Count };
    }
}
