using System;

namespace Halvo.Server;

sealed class InquiryPost() : PostCall("inquiry/post")
{
    const int ADay = 10, MaxLength = 280;

    public override object? Answer(Request request)
    {
        var (player, today) = (request.Player, Clock.GameDay(request.Now));
        var comment = TypedText.Limited(request.Input.Text("comment"), 1, MaxLength);
        Refusal.When(player.Record.Used(Limits.Inquiry, today) >= ADay, "本日の送信回数の上限に達しました。");
        player.Record.Spend(Limits.Inquiry, today);
        request.World.Reports.Add("inquiry", $"{player.Id} [{string.Join(',', request.Input.Longs("categories"))}] {comment}", request.Now, int.MaxValue, TimeSpan.Zero);
        return null;
    }
}
