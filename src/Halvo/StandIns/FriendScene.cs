namespace Halvo;

public sealed class FriendScene : UnbuiltScene
{
    public enum Tab { List = 0, WaitAccept = 1, Request = 2, FindUser = 3 }

    public sealed record SceneParam(Tab tab);
}
