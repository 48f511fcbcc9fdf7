namespace Halvo.Server;

sealed class RequestFriend() : PostCall("friend/request")
{
    public override object? Answer(Request request)
    {
        var (friends, player, id) = (new Friends(request.World, request.Now), request.Player, request.Input.Long("target_user_id"));
        if (id == player.Id || !request.People.Exists(id)) throw new Refusal(Error.NoSuchUser);
        Refusal.When(Friends.Are(player, id), "すでにフレンドです。");
        Refusal.When(player.Friends.Count >= Friends.Limit, "フレンドの上限に達しています。");
        Refusal.When(friends.IsAsked(player.Id, id), "すでにフレンド申請中です。");
        // Both want it: no need to wait for an answer.
        if (friends.Received(player.Id).Find(offer => offer.Value.From == id) is { } offer) friends.Accept(offer);
        else friends.Ask(player.Id, id);
        return null;
    }
}
