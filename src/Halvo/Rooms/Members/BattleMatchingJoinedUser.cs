using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place in a room: a member with his figure, or somebody who is still missing.</summary>
public sealed class BattleMatchingJoinedUser : BaseScript, IUiComponent
{
    const float DotInterval = 0.5f, FigureSize = 140;

    static readonly string[] Dots = ["", ".", "..", "..."];

    [Layout] SceneObject topAreaRoot = null!;
    [Layout] Graphic backgroundMe = null!;
    [Layout] Graphic backgroundOther = null!;
    [Layout] SceneObject emptyAvatarRoot = null!;
    [Layout] SceneObject avatarRoot = null!;
    [Layout] SceneObject messageRoot = null!;
    [Layout] Text userName = null!;
    [Layout] Text lv = null!;
    [Layout] Text job = null!;
    [Layout] SceneObject statusMessageRoot = null!;
    [Layout] Text emptyMessage = null!;
    [Layout] SceneObject iconMe = null!;
    [Layout] BattleMatchingEmoticion emoticon = null!;

    /// <summary>Of the figure, among all canvases.</summary>
    [Layout] int avatarLayer = 10;

    HalvoAvatarController? _avatar;
    CancellationToken? _loading;
    long _shownCharacter;
    float _messageTime;
    int _messageCount;

    public RoomUserData? roomUserData { get; private set; }

    /// <summary>0 while nobody is there.</summary>
    public long userId => roomUserData?.user.id ?? 0;

    public CharacterNormalData? selectedCharacter => roomUserData?.selectedCharacter;

    /// <param name="user">Null for a place that is free.</param>
    public void Setup(RoomUserData? user)
    {
        roomUserData = user;
        var isMe = user != null && userId == MyUserData.Instance?.user.id;
        (backgroundMe.Enabled, backgroundOther.Enabled, iconMe.Active) = (isMe, user != null && !isMe, isMe);
        backgroundOther.Color = MyUserData.Instance?.GetFactionColor() ?? FactionData.factionEmptyColor;
        messageRoot.Active = avatarRoot.Active = user != null;
        emptyAvatarRoot.Active = statusMessageRoot.Active = user == null;
        if (user == null) return;
        userName.Value = user.user.name;
        if (user.selectedCharacter is not { } character) return;
        (lv.Value, job.Value) = (character.levelString, character.characterMaster?.job?.name ?? "");
        LoadAvatar(character);
    }

    public void PlayEmoticon(EmoticonType type)
    {
        emoticon.Play(type, userId, selectedCharacter?.characterMaster?.npcId ?? 0);
        _avatar?.PlayEmoticon(type);
    }

    public void TopAreaDisplay(bool isShow) => topAreaRoot.Active = isShow;

    protected override void Init()
    {
        base.Init();
        emoticon.Setup();
    }

    protected override void OnUpdate()
    {
        if (!statusMessageRoot.Active) return;
        _messageTime += Time.Delta;
        if (_messageTime <= DotInterval) return;
        _messageTime = 0;
        emptyMessage.Value = Dots[_messageCount = (_messageCount + 1) % Dots.Length];
    }

    protected override void OnDestroy()
    {
        _loading?.Cancel();
        if (_avatar != null) HalvoAvatarController.Destroy(_avatar);
        _avatar = null;
    }

    void LoadAvatar(CharacterNormalData character)
    {
        if (_shownCharacter == character.id) return;
        _shownCharacter = character.id;
        _loading?.Cancel();
        var token = _loading = new CancellationToken();
        HalvoAvatarController.CreateAsync(character, token).OnCompleted(made =>
        {
            if (!made.Success) return;
            if (token.IsCancellationRequested || this.IsGone()) HalvoAvatarController.Destroy(made.Result);
            else Show(made.Result!);
        });
    }

    void Show(HalvoAvatarController avatar)
    {
        if (_avatar != null) HalvoAvatarController.Destroy(_avatar);
        _avatar = avatar;
        avatar.Object.SetParent(avatarRoot);
        avatar.Object.Placement.LocalPosition = default;
        avatar.Object.Placement.LocalScale = new(FigureSize, FigureSize, 1);
        avatar.sortingOrder = avatarLayer;
        avatar.SetDirectionRight();
    }
}
