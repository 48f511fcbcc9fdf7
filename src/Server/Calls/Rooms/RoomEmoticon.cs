namespace Halvo.Server;

sealed class RoomEmoticon() : PostCall("room/emoticon")
{
    public override object? Answer(Request request)
    {
        var (lobby, member) = Gathering.Own(request);
        Gathering.Host(request, lobby).ShowEmoticon(member, request.Input.Int("emoticon_type"));
        return null;
    }
}
