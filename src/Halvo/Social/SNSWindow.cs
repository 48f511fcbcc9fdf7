using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The chats of faction and team, the board of commands and the mails. Whoever opened it is told when it closes.</summary>
public sealed class SNSWindow : PopupSceneRoot
{
    const float TabPitch = 62, SecondsBetweenLooks = 5, TypingHeight = 76;

    static readonly SNSType[] pages = [SNSType.FactionChat, SNSType.TeamChat, SNSType.FactionExecutiveChat, SNSType.FactionCommandChat, SNSType.Mail];

    [Layout] List<TabButton> tabButtons = [];
    [Layout] Text title = null!;
    [Layout] SocialList list = null!;
    [Layout] SceneObject typing = null!;
    [Layout] HalvoInputField words = null!;
    [Layout] GenericButton sendButton = null!;

    SNSWindowParam param = null!;
    SNSType page;

    /// <summary>Counts the fetches: an answer to an older one is not shown.</summary>
    int request;

    /// <summary>What follows when the window has closed.</summary>
    Action? next;

    bool hasOlder;
    bool isFetchingOlder;

    bool MayTakeOlder => hasOlder && !isFetchingOlder && list.itemsData.Count > 0;

    bool IsChat => page is SNSType.FactionChat or SNSType.TeamChat or SNSType.FactionExecutiveChat;

    /// <summary>One that is open already turns to the wanted page.</summary>
    /// <param name="param">Which page, and who waits for the end.</param>
    /// <param name="onFinishLoading">Called once, also when nothing opens.</param>
    public static void Open(SNSWindowParam param, Action? onFinishLoading)
    {
        var scenes = Managers.Get<SceneManager>();
        if (scenes.GetActiveScene<SNSWindow>() is { } open)
        {
            open.param = param;
            open.Turn(param.snsType);
            onFinishLoading?.Invoke();
        }
        else scenes.AddScene<SNSWindow>(() => onFinishLoading?.Invoke(), param);
    }

    /// <summary>The chat of the player's team, or of his faction if he has none.</summary>
    /// <param name="isMatching">While he waits for a battle its links lead nowhere.</param>
    public static void OpenOwnChat(bool isMatching)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var type = MyUserData.Instance!.team != null ? SNSType.TeamChat : SNSType.FactionChat;
        var (title, reason) = isMatching ? ("マッチング中", "現在は他の機能に\n移動することはできません。") : ("", "");
        Open(new SNSWindowParam(type, null, true, true, null, !isMatching, title, reason), wait.Dispose);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (SNSWindowParam)sceneParam;
    }

    public void OnClickCloseButton() => Close();

    protected override void Show()
    {
        var hasTeam = MyUserData.Instance!.team != null;
        var shown = 0;
        for (var i = 0; i < pages.Length; i++)
        {
            tabButtons[i].Object.Active = pages[i] != SNSType.TeamChat || hasTeam;
            if (tabButtons[i].Object.Active) tabButtons[i].Object.Rect.SetAnchoredPositionY(-150 - TabPitch * shown++);
        }
        Turn(param.snsType);
        StartRoutine(LookForNews());
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<SNSWindow>();
        param.onClose?.Invoke();
        var then = next;
        next = null;
        then?.Invoke();
    }

    protected override void Format()
    {
        request++;
        list.ClearData();
        base.Format();
    }

    [Layout] void OnChangePage(int index) => Turn(pages[index]);

    void Turn(SNSType wanted)
    {
        page = pages.Contains(wanted) ? wanted : SNSType.FactionChat;
        for (var i = 0; i < pages.Length; i++)
        {
            tabButtons[i].SetHighlighted(pages[i] == page);
            tabButtons[i].SetInteractable(pages[i] != page);
        }
        title.Value = page switch
        {
            SNSType.TeamChat => "チームチャット",
            SNSType.FactionExecutiveChat => "幹部チャット",
            SNSType.FactionCommandChat => "号令",
            SNSType.Mail => "メール",
            _ => "連合チャット",
        };
        typing.Active = IsChat;
        list.SetRoom(0, IsChat ? TypingHeight : 0);
        words.Text = "";
        OnType();
        list.Show([], "");
        switch (page)
        {
            case SNSType.Mail:
                FetchMails();
                break;
            case SNSType.FactionCommandChat:
                Take(Services.Get<ChatService>().FactionCommandChatList(ct), answer => list.Show(answer.chats.Select(Row), "まだ号令は出ていません"));
                break;
            default:
                Take(ChatCalls.List(page, null, null, ct), answer =>
                {
                    hasOlder = answer.nextCursorChatId != null;
                    list.Show(Rows(answer), "まだ誰も話していません", fromEnd: true);
                });
                break;
        }
    }

    /// <summary>A mail has left: it stands in the list.</summary>
    public void OnSendMail()
    {
        if (page == SNSType.Mail) FetchMails();
    }

    void FetchMails() => Take(MailCalls.List(null, ct), answer =>
    {
        list.Show(Rows(answer), "メールはありません");
        MarkAsRead(answer);
    });

    /// <summary>The list goes on until it holds all that is unread: else the home would tell of mails that nobody sees.</summary>
    void MarkAsRead(UserMailListResponse answer) => MailCalls.MarkAsRead(answer.mailList, sceneManager, ct, OnReachingEnd);

    void Take<T>(Operation<T> call, Action<T> show)
    {
        var own = ++request;
        call.OnCompleted(_ =>
        {
            if (own != request || this.IsGone()) return;
            if (call.Success) show(call.Result);
            else list.Show([], "読み込めませんでした");
        });
    }

    IEnumerable<SocialRowData> Rows(UserMailListResponse answer)
    {
        hasOlder = answer.mailList.Count > 0;
        return answer.mailList.Select(mail => MailCalls.Row(mail, sceneManager, AskToDelete));
    }

    void AskToDelete(UserMailData mail) => PopupUtil.ShowConfirm("メール", "このメールを削除しますか？", isOk =>
    {
        if (!isOk || this.IsGone()) return;
        MailCalls.Delete(mail.id, ct).OnCompleted(call =>
        {
            if (!call.Success || this.IsGone() || page != SNSType.Mail) return;
            list.Remove(mail.id);
            if (list.itemsData.Count == 0) FetchMails();
        });
    });

    /// <summary>The server sends the newest first; here they stand below.</summary>
    List<SocialRowData> Rows(ChatListCommonResponse answer) => answer.chats.AsEnumerable().Reverse().Select(Row).ToList();

    SocialRowData Row(ChatData post) => new(null!, post.senderName, ChatCalls.Words(post))
    {
        id = post.id, user = post.userSymbolSettingData, note = ChatCalls.When(post.createdAt), isOwn = post.senderId == MyUserData.Instance!.user.id,
        onClick = () => OpenProfile(post.senderId), yes = ChatLinks.Of(post, sceneManager, Enter),
    };

    /// <summary>Whoever is waiting for a battle of his own cannot go elsewhere.</summary>
    void Enter(ChatReferenceData room)
    {
        if (!param.isLinkEnabled) PopupUtil.ShowAlert(param.linkDisableTitle, param.linkDisableMessage);
        else PopupUtil.ShowConfirm(room.name, "このルームに参加しますか？", isOk =>
        {
            if (!isOk || this.IsGone()) return;
            var scenes = sceneManager;
            next = () => RoomInvitation.Accept(scenes, room);
            Close();
        });
    }

    SocialRowData Row(FactionCommandChatData command) => Row((ChatData)command) with { name = command.title, isNew = command.id == param.startupSelectedId };

    void OpenProfile(long userId) => GeneralUserProfilePopupScene.Open(sceneManager, userId, false, null);

    [Layout]
    void OnReachingStart()
    {
        if (!IsChat || !MayTakeOlder) return;
        TakeOlder(ChatCalls.List(page, list.itemsData[0].data.id, null, ct), answer =>
        {
            hasOlder = answer.nextCursorChatId != null;
            list.AddAbove(Rows(answer));
        });
    }

    /// <summary>The oldest mail stands below.</summary>
    [Layout]
    void OnReachingEnd()
    {
        if (page == SNSType.Mail && MayTakeOlder) TakeOlder(MailCalls.List(list.itemsData.Last().data.id, ct), answer =>
        {
            list.AddBelow(Rows(answer));
            MarkAsRead(answer);
        });
    }

    void TakeOlder<T>(Operation<T> call, Action<T> add)
    {
        isFetchingOlder = true;
        var own = request;
        call.OnCompleted(_ =>
        {
            isFetchingOlder = false;
            if (own == request && !this.IsGone() && call.Success) add(call.Result);
        });
    }

    [Layout] void OnType() => sendButton.SetInteractable(!string.IsNullOrWhiteSpace(words.Text));

    [Layout]
    void OnClickSend()
    {
        var own = request;
        var call = ChatCalls.Post(page, words.Text.Trim(), ct);
        call.OnCompleted(_ =>
        {
            if (own != request || this.IsGone() || !call.Success) return;
            words.Text = "";
            if (!InputField.HasTouchKeyboard) words.Select();
            FetchNewer();
        });
    }

    void FetchNewer()
    {
        var own = request;
        var call = ChatCalls.List(page, null, list.itemsData.LastOrDefault()?.data.id, ct);
        call.OnCompleted(_ =>
        {
            if (own != request || this.IsGone() || !call.Success) return;
            var newest = list.itemsData.LastOrDefault()?.data.id ?? 0;
            list.Add(Rows(call.Result).Where(row => row.id > newest));
        });
    }

    /// <summary>Others talk, too.</summary>
    IEnumerator LookForNews()
    {
        while (true)
        {
            yield return new WaitSeconds(SecondsBetweenLooks);
            if (!IsChat) continue;
            var own = request;
            var call = Services.Get<UserService>().ChatMenuInfo(ct);
            call.OnCompleted(_ =>
            {
                if (own != request || this.IsGone() || !call.Success) return;
                if (ChatCalls.Newest(page, call.Result.latestChatInfo) > (list.itemsData.LastOrDefault()?.data.id ?? 0)) FetchNewer();
            });
        }
    }
}
