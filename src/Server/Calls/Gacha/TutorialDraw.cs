using System;

namespace Halvo.Server;

/// <summary>Free, once, and one of the cards is the one that the lessons use.</summary>
sealed class TutorialDraw() : PostCall("gacha/skill_card/tutorial_draw_by_stone", refresh: true)
{
    const int Cards = 5, DrawnProgress = 3000;

    public override object Answer(Request request)
    {
        var (master, player) = (request.Master, request.Player);
        var gacha = master.Gachas.Asked(request.Input.Int("gacha_id"));
        if (gacha.id != master.Constant("tutorial_gacha_id")) throw Refusal.Malformed();
        Refusal.When(player.Draws.ContainsKey(gacha.id), "チュートリアルガチャは一度だけ引けます。");
        var drawing = new Drawing(request, gacha);
        var drawn = drawing.Roll(multiple: false, Cards);
        if (master.Skills.Find(master.Constant("tutorial_skill_id")) is { } taught) drawn[^1] = taught.id;
        player.TutorialProgress = Math.Max(player.TutorialProgress, DrawnProgress);
        return CardDraw.Give(request, drawing, drawn);
    }
}
