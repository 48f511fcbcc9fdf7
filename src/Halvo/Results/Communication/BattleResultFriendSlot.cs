using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody who fought on the player's side: where he stands, who he is, and whether he is a friend.</summary>
public sealed class BattleResultFriendSlot : BaseScript
{
    [Layout] Text userName = null!;
    [Layout] SceneObject battleClass = null!;
    [Layout] Text classNumber = null!;
    [Layout] ArenaRank arenaRank = null!;
    [Layout] BattleResultFriendButton button = null!;

    [Layout]
    public UiRect avatarRoot { get; private set; } = null!;

    public void Setup(BattleCoreCharacter character, BattlePostInfoResponse? gvgResult, ArenaBattlePostInfoResponse? arenaResult)
    {
        var (gvg, arena) = (gvgResult?.roomUsers.Find(user => user.user.id == character.userId), arenaResult?.arenaRoomUsers.Find(user => user.user.id == character.userId));
        userName.Value = character.name;
        battleClass.Active = gvg?.user.battleRank != null;
        classNumber.Value = gvg?.user.battleRank?.classNo.ToString(System.Globalization.CultureInfo.InvariantCulture) ?? "";
        arenaRank.Object.Active = arena?.arenaRank != null;
        arenaRank.Setup(arena?.arenaRank);
        button.Object.Active = !character.isDummyUser;
        button.Setup(gvg?.isFriend ?? arena?.isFriend ?? false, gvg?.isRequestingForFriendship ?? arena?.isRequestingForFriendship ?? false, character.userId ?? 0);
    }

    public void HideButton() => button.Object.Active = false;
}
