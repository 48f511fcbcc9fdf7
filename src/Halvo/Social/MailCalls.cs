using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The mail box, with all that is in it.</summary>
static class MailCalls
{
    static UserMailService Service => Services.Get<UserMailService>();

    /// <summary>The newest come first, part by part.</summary>
    public static Operation<UserMailListResponse> List(long? olderThan, CancellationToken ct) =>
        Service.List(Mail.CategoryType.All, Mail.FilterType.All, olderThan, null, ct);

    public static Operation<UserMailDeleteResponse> Delete(long id, CancellationToken ct) => Service.Delete(id, Mail.CategoryType.All, Mail.FilterType.All, ct);

    /// <summary>What is in the list counts as read: the mark of the home screen goes down.</summary>
    /// <param name="onMoreUnread">There are others, further down than the list reaches.</param>
    public static void MarkAsRead(List<UserMailData> mails, SceneManager scenes, CancellationToken ct, Action onMoreUnread)
    {
        var unread = mails.Where(IsNew).Select(static mail => mail.id).ToList();
        if (unread.Count == 0) Count();
        else Service.MarkAsRead(unread, ct).OnCompleted(call =>
        {
            if (call.Success) Count();
        });

        void Count()
        {
            if (scenes.GetActiveScene<MyPageTopScene>()?.UpdateUnreadMailCount(unread.Count) > 0) onMoreUnread();
        }
    }

    public static SocialRowData Row(UserMailData mail, SceneManager scenes, Action<UserMailData> delete)
    {
        var isSent = mail.type == Mail.Type.Send;
        return new(null!, isSent ? $"{Other(mail)} へ" : Other(mail), string.IsNullOrEmpty(mail.subject) ? mail.body : $"{mail.subject}\n{mail.body}")
        {
            id = mail.id, user = mail.userData?.userSymbolSettingData, npc = mail.npcId is { } npcId ? NpcData.Get(npcId) : null,
            note = ChatCalls.When(mail.createdAt), isOwn = isSent, isNew = IsNew(mail),
            onClick = mail.userData is { } other ? () => GeneralUserProfilePopupScene.Open(scenes, other.id, false, null) : null,
            yes = !isSent && mail.userData is { } friend ? new("返信", () => SNSMailEditPopupWindow.Open(scenes, friend.id)) : null,
            no = mail.canDelete == true ? new("削除", () => delete(mail)) : null,
        };
    }

    static bool IsNew(UserMailData mail) => mail is { isRead: false, type: Mail.Type.Receive };

    static string Other(UserMailData mail) => mail.userData?.name ?? (mail.npcId is { } npcId ? NpcData.GetName(npcId) : "運営");
}
