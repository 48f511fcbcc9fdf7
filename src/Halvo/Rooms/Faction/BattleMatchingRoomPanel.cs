using System;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who may come in.</summary>
public sealed class BattleMatchingRoomPanel : BaseScript
{
    [Layout] Image background = null!;

    /// <summary>For all, for the team, for friends, for a rematch.</summary>
    [Layout] Sprite[] backgroundSprites = [];

    [Layout] Text kind = null!;
    [Layout] Text password = null!;
    [Layout] SceneObject copyButton = null!;
    [Layout] SceneObject publishRoot = null!;
    [Layout] ButtonBase publishButton = null!;
    [Layout] Text publishText = null!;
    [Layout] SceneObject privateSwitch = null!;
    [Layout] SceneObject publicSwitch = null!;
    [Layout] ButtonBase noticeToTeamButton = null!;

    DateTime? _wantedUntil;
    int _shownSeconds;

    public string passcode { get; private set; } = "";

    /// <param name="memberWantedUntil">So long those who fought before are waited for.</param>
    public void Draw(Room.PrivacyType privacy, bool isHost, long? code, DateTime? memberWantedUntil, bool isFull)
    {
        background.Sprite = backgroundSprites[Math.Clamp((int)privacy - 1, 0, backgroundSprites.Length - 1)];
        kind.Value = privacy switch { Room.PrivacyType.SameTeamOnly => "チーム限定", Room.PrivacyType.Private => "パスコード", Room.PrivacyType.RoomMemberOnly => "再戦", _ => "誰でも" };
        passcode = code?.ToString("00000", CultureInfo.InvariantCulture) ?? "";
        _shownSeconds = -1;
        _wantedUntil = privacy == Room.PrivacyType.RoomMemberOnly && !isFull ? memberWantedUntil : null;
        password.Value = privacy switch { Room.PrivacyType.Private => passcode, _ when isFull => "そろった！", Room.PrivacyType.RoomMemberOnly => "", Room.PrivacyType.SameTeamOnly => "仲間だけ", _ => "募集中！" };
        copyButton.Active = privacy == Room.PrivacyType.Private && passcode != "";
        publishRoot.Active = isHost && privacy is Room.PrivacyType.Private or Room.PrivacyType.SameTeamOnly;
        noticeToTeamButton.Object.Active = FeatureSwitch.GvGBattleNoticeToTeamButton.IsEnable() && MyUserData.Instance!.team != null;
        SetPrivate(true);
    }

    public void SetPrivate(bool isPrivate)
    {
        publishText.Value = isPrivate ? "知り合いだけ" : "みんなに公開";
        privateSwitch.Active = isPrivate;
        publicSwitch.Active = !isPrivate;
        publishButton.SetInteractable(isPrivate);
    }

    public void SetNoticed() => noticeToTeamButton.SetInteractable(false);

    protected override void OnUpdate()
    {
        if (_wantedUntil is not { } end) return;
        var left = Math.Max(0, (int)(end - DateTimeUtil.Now).TotalSeconds);
        if (left == _shownSeconds) return;
        _shownSeconds = left;
        password.Value = left > 0 ? left.ToString(CultureInfo.InvariantCulture) + "秒" : "募集中！";
    }
}
