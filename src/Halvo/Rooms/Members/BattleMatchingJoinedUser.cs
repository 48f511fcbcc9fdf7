using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place in the room: who stands there, whether he is ready, and what he calls; or a searchlight that waits for somebody.</summary>
public sealed class BattleMatchingJoinedUser : BaseScript, IUiComponent
{
    const float DotSeconds = 0.5f;

    /// <summary>Of the place where the player stands.</summary>
    static readonly Color ownTone = Color.Parse("#FFC21A");

    static readonly string[] dots = ["", ".", "..", "..."];

    [Layout] Image backgroundOther = null!;
    [Layout] SceneObject backgroundMe = null!;
    [Layout] SceneObject emptyAvatarRoot = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] AvatarPlace avatarRoot = null!;
    [Layout] SceneObject messageRoot = null!;
    [Layout] SceneObject battleRankRoot = null!;
    [Layout] Text userName = null!;
    [Layout] Text lv = null!;
    [Layout] Text job = null!;
    [Layout] SceneObject rookieMark = null!;
    [Layout] SceneObject statusMessageRoot = null!;
    [Layout] Text emptyMessage = null!;
    [Layout] Text waitingMessage = null!;
    [Layout] UiRect readyIcon = null!;
    [Layout] SceneObject iconMe = null!;
    [Layout] SceneObject iconTeamMember = null!;

    /// <summary>He has not said yet whether he fights again.</summary>
    [Layout] SceneObject rematchImage = null!;

    /// <summary>All that rises above him.</summary>
    [Layout] SceneObject topAreaRoot = null!;

    [Layout] BattleMatchingEmoticion emoticon = null!;

    BattleClass? _battleRank;
    (long User, long Character) _dressed;
    float _messageTime;
    int _messageCount;

    public RoomUserData? roomUserData { get; private set; }

    public long userId => roomUserData?.user.id ?? 0;

    /// <summary>Nobody is still on his way here.</summary>
    public bool isComplete => !avatarRoot.isLoading;

    public bool IsEmpty() => roomUserData == null;

    public void Empty() => Setup(null);

    /// <summary>The player, before he has a room.</summary>
    public void SetupSelf()
    {
        var me = new RoomUserData();
        me.CreateSelf();
        Setup(me);
    }

    public void Setup(RoomUserData? user)
    {
        var wasReady = readyIcon.Object.Active;
        roomUserData = user;
        var isHere = user != null && user.status != Room.RoomUserStatus.RematchCanceled;
        waitingMessage.Value = user == null ? "仲間を待っています" : "再戦しません";
        emptyAvatarRoot.Active = statusMessageRoot.Active = !isHere;
        messageRoot.Active = characterImage.Object.Active = isHere;
        var isMe = isHere && userId == MyUserData.Instance!.user.id;
        backgroundMe.Active = iconMe.Active = isMe;
        backgroundOther.Object.Active = isHere && !isMe;
        iconTeamMember.Active = isHere && !isMe && MyUserData.Instance!.team is { } team && user!.user.teamId == team.id;
        rematchImage.Active = isHere && user!.status == Room.RoomUserStatus.RematchSelect;
        readyIcon.Object.Active = isHere && user!.status is Room.RoomUserStatus.Ready or Room.RoomUserStatus.ReadyForMatching;
        rookieMark.Active = isHere && (isMe ? MyUserData.IsRookie() : user!.isRookie);
        if (!isHere)
        {
            avatarRoot.Clear();
            return;
        }
        userName.Value = user!.user.name;
        battleRankRoot.Active = user.user.battleRank != null;
        if (battleRankRoot.Active) (_battleRank ??= BattleClass.CreateNumber(battleRankRoot)).Setup(user.user);
        if (user.selectedCharacter is { } character) ChangeMainChara(character);
        if (readyIcon.Object.Active && !wasReady) Stamp();
    }

    public void ChangeMainChara(CharacterNormalData character)
    {
        lv.Value = character.levelString;
        var master = character.characterMaster!;
        job.Value = JobData.GetName(master.jobId);
        // Every answer about the room brings the same people anew.
        if (_dressed == (userId, character.id) && (avatarRoot.isLoading || avatarRoot.avatar != null)) return;
        _dressed = (userId, character.id);
        // Who has not joined a faction yet stands before his hero's own colour.
        var factionId = roomUserData!.user.factionId;
        backgroundOther.Color = FactionData.IsValidId(factionId) ? FactionData.GetToneColor(factionId) : master.GetColour();
        characterImage.SetupPoster(master, backgroundMe.Active ? ownTone : backgroundOther.Color);
        avatarRoot.Show(character);
    }

    public void PlayEmoticon(EmoticonType type)
    {
        emoticon.Play(type, userId, roomUserData?.selectedCharacter?.characterMaster?.npcId ?? 0);
        avatarRoot.avatar?.PlayEmoticon(type);
    }

    public void TopAreaDisplay(bool isShow) => topAreaRoot.Active = isShow;

    protected override void Init()
    {
        base.Init();
        emoticon.Setup();
    }

    protected override void OnUpdate()
    {
        if (!statusMessageRoot.Active || (_messageTime += Time.Delta) < DotSeconds) return;
        _messageTime = 0;
        _messageCount = (_messageCount + 1) % dots.Length;
        emptyMessage.Value = dots[_messageCount];
    }

    void Stamp()
    {
        readyIcon.LocalScale = new(1.4f);
        readyIcon.ScaleTo(1, 0.12).Ease(Ease.InQuad);
    }
}
