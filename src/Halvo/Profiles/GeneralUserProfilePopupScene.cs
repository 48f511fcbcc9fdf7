using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.Plugins;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Who a player is, whom he fights with, and a way to become friends. In his own profile he writes a line about himself.</summary>
public sealed class GeneralUserProfilePopupScene : ProfilePopupScene
{
    [Layout] SceneObject symbolRoot = null!;
    [Layout] SceneObject classRoot = null!;
    [Layout] Text userName = null!;

    /// <summary>By it others find him, and he finds his game again.</summary>
    [Layout] Text userCode = null!;
    [Layout] Text arenaRank = null!;
    [Layout] Text weeklyRank = null!;
    [Layout] Text meritRank = null!;
    [Layout] Text battleCount = null!;
    [Layout] GenericButton teamButton = null!;
    [Layout] GenericButton friendButton = null!;
    [Layout] SceneObject editButton = null!;
    [Layout] GeneralTextInputPopup commentInput = null!;
    [Layout] List<SceneObject> characterRoots = [];

    readonly List<CharacterThumbnail> characters = [];

    Symbol? symbol;
    BattleClass? battleClass;
    Param param = null!;

    bool IsOwn => param.profile.user.id == MyUserData.Instance!.user.id;

    /// <param name="sceneManager">Shows it over the present screen.</param>
    /// <param name="userId">Players and those that the computer plays.</param>
    /// <param name="isSceneChangeable">False where a list waits for the profile to close: it leads nowhere else.</param>
    /// <param name="onClose">Called once, also if the profile cannot be shown.</param>
    public static void Open(SceneManager sceneManager, long userId, bool isSceneChangeable, Action? onClose) =>
        Open<GeneralUserProfilePopupScene, UserProfileResponse>(sceneManager, Services.Get<UserService>().Profile(userId), answer => new Param(answer.profile, isSceneChangeable), onClose);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
    }

    protected override void Show()
    {
        var (profile, user) = (param.profile, param.profile.user);
        (symbol ??= Symbol.Create(symbolRoot)).Setup(user.userSymbolSettingData);
        (battleClass ??= BattleClass.Create(classRoot)).Setup(user);
        userName.Value = user.name;
        userCode.Value = user.userCode;
        ShowWords(user.factionId, user.comment);
        arenaRank.Value = profile.userArenaRank is { rankCode: > 0 } rank ? $"{rank.rankCode.ToString()[^1]}{rank.rankNo}" : "-";
        weeklyRank.Value = Place(profile.rankOfWeeklyScoreRanking);
        meritRank.Value = Place(profile.rankOfUserMeritPointRanking);
        battleCount.Value = user.totalBattleCount.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture) + "回";
        teamButton.text = profile.team?.name ?? "チームなし";
        teamButton.SetInteractable(profile.team != null && param.isSceneChangeable);
        ShowFriendship();
        for (var i = 0; i < characterRoots.Count; i++)
        {
            if (characters.Count == i) characters.Add(CharacterThumbnail.CreateSmallThumbnail(characterRoots[i]));
            characterRoots[i].Active = i < profile.frequentlyUsedCharacters.Count;
            if (profile.frequentlyUsedCharacters.ElementAtOrDefault(i) is { } fighter) characters[i].SetData(fighter);
        }
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<GeneralUserProfilePopupScene>();
        base.OnClosed();
    }

    void ShowFriendship()
    {
        var profile = param.profile;
        editButton.Active = IsOwn;
        friendButton.Object.Active = !IsOwn || param.isSceneChangeable;
        friendButton.text = IsOwn || profile.isFriend ? "フレンド" : profile.isRequestingForFriendship ? "申請中" : "フレンド申請";
        friendButton.SetInteractable(IsOwn || !profile.isFriend && !profile.isRequestingForFriendship);
    }

    [Layout]
    void OnClickFriend()
    {
        if (IsOwn)
        {
            sceneManager.ChangeScene<FriendScene>();
            return;
        }
        var asked = param.profile;
        Services.Get<FriendService>().Request(asked.user.id, ct).OnCompleted(call =>
        {
            if (!call.Success) return;
            asked.isRequestingForFriendship = true;
            if (param.profile == asked) ShowFriendship();
        });
    }

    [Layout]
    void OnClickEdit()
    {
        var popup = generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("ひとこと").SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).SetSize(new(806, 400));
        popup.SetCustomContent(commentInput, new GeneralTextInputPopup.GeneralTextInputPopupParam(param.profile.user.comment))
            .OnClickOkButton(() => Say(((GeneralTextInputPopup)popup.GetCustomContent()!).GetCurrentText())).Open();
    }

    void Say(string words)
    {
        var user = param.profile.user;
        Services.Get<UserService>().EditComment(words, ct).OnCompleted(call =>
        {
            if (!call.Success) return;
            user.comment = words;
            ShowWords(user.factionId, words);
        });
    }

    /// <summary>The chat turns it into a way here.</summary>
    [Layout]
    void OnClickCopy()
    {
        var (scenes, shown) = (sceneManager, param);
        UniPasteBoard.setClipBoardString("player:" + shown.profile.user.userCode);
        CopyClipboardPopup.Open(CopyClipboardPopup.CopyClipboardType.UserCode, null, () => Open<GeneralUserProfilePopupScene>(scenes, shown));
    }

    [Layout]
    void OnClickTeam()
    {
        if (param.profile.team is { } team) GeneralTeamProfilePopupScene.Open(sceneManager, team.id, GeneralTeamProfilePopupScene.View.Info, null);
    }

    public sealed record Param(UserProfileData profile, bool isSceneChangeable);
}
