using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The chats are alike; only their calls differ.</summary>
static class ChatCalls
{
    static ChatService Service => Services.Get<ChatService>();

    public static Operation<ChatListCommonResponse> List(SNSType chat, long? olderThan, long? newerThan, CancellationToken ct) => chat switch
    {
        SNSType.TeamChat => Service.TeamChatList(olderThan, newerThan, ct),
        SNSType.FactionExecutiveChat => Service.FactionExecutiveChatList(olderThan, newerThan, ct),
        _ => Service.FactionChatList(olderThan, newerThan, ct),
    };

    public static Operation<ChatPostCommonResponse> Post(SNSType chat, string words, CancellationToken ct) => chat switch
    {
        SNSType.TeamChat => Service.TeamChatPost(Chat.MessageType.Message, words, null, ct),
        SNSType.FactionExecutiveChat => Service.FactionExecutiveChatPost(Chat.MessageType.Message, words, null, ct),
        _ => Service.FactionChatPost(Chat.MessageType.Message, words, null, ct),
    };

    public static long? Newest(SNSType chat, LatestChatInfoData latest) => chat switch
    {
        SNSType.TeamChat => latest.latestTeamChatId,
        SNSType.FactionExecutiveChat => latest.latestFactionExecutiveChatId,
        _ => latest.latestFactionChatId,
    };

    /// <summary>Stamps, and what a post leads to, are told by their names.</summary>
    public static string Words(ChatData post) =>
        string.Join('\n', new[] { post.messageType == Chat.MessageType.Stamp ? "（スタンプ）" : post.message }.Concat(post.referenceInfo.Select(target => $"【{target.name}】")).Where(static line => !string.IsNullOrEmpty(line)));

    public static string When(System.DateTime time) => time.ToListText(DateTimeUtil.Now);
}
