namespace Halvo.Server;

sealed class ScoutWishCancel() : PostCall("scout/wish/cancel")
{
    public override object? Answer(Request request)
    {
        request.Player.Settings.ScoutWish = null;
        return null;
    }
}
