using Halvo.Models.Data;

namespace Halvo.Server;

sealed class GiftList() : GetCall("user/gift/list")
{
    public override object Answer(Request request)
    {
        var box = new GiftBox(request);
        var (pager, gifts) = box.Page();
        return new UserGiftListResponse { pager = pager, userGifts = gifts, userGiftAmount = box.Count };
    }
}
