namespace Halvo;

public sealed class FriendScene : UnbuiltScene, ILinkTarget
{
    public enum Tab { List = 0, WaitAccept = 1, Request = 2, FindUser = 3 }

    public static object ReadLink(string? text, object? from)
    {
        switch (text)
        {
            case "list": return new SceneParam(Tab.List);
            case "wait_accept": return new SceneParam(Tab.WaitAccept);
            case "request": return new SceneParam(Tab.Request);
            case "find_user": return new SceneParam(Tab.FindUser);
            default:
                Debug.LogError("フレンドシーンに渡す変数が未定義です:" + text);
                return new SceneParam(Tab.List);
        }
    }

    public sealed record SceneParam(Tab tab);
}
