using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Everything of the order has been shown. It may come late, when the battle is long over.</summary>
sealed class FinishAnimation() : PostCall("battle/finish_animation")
{
    public override object? Answer(Request request)
    {
        var bout = OnlineBattles.Find(request);
        if (!bout.IsClosed)
            new OnlineCourse(request.World, bout, request.Now).Watched(request.AccountId, request.Input.Int("turn_number"), (Battle.OrderSequence)request.Input.Int("order_sequence"));
        return null;
    }
}
