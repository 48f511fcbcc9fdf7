using Ardun.Data;

namespace Halvo.Models.Data;

/// <summary>The signed-in player's state as the server last told it, and what this device remembers of the player.</summary>
public static partial class MyUserData
{
    private const string MY_USER_DATA_SESSION_KEY = "my_user_data";

    /// <summary>Null before the first user info. Goes only with the whole session data.</summary>
    public static UserinfoResponse? Instance
    {
        get => ApplicationData.SessionData.ContainsKey(MY_USER_DATA_SESSION_KEY)
            ? ApplicationData.SessionData.Get<UserinfoResponse>(MY_USER_DATA_SESSION_KEY)
            : null;
        set => ApplicationData.SessionData.Set(MY_USER_DATA_SESSION_KEY, value!);
    }
}
