using Halvo.Models.Data;

namespace Halvo;

/// <summary>Puts the player into the words of a script.</summary>
public static class StoryAdvMessageReplaceUtil
{
    public static string Replace(string source) => source
        .Replace("\\n", "\n")
        .Replace("＜ユーザー名＞", Plain(MyUserData.Instance?.user?.name ?? ""))
        .Replace("＜ユーザー連合名＞", MyUserData.Instance?.GetFactionName() ?? "");

    /// <summary>A name is never markup.</summary>
    static string Plain(string name) => name.Replace('<', '＜').Replace('>', '＞');
}
