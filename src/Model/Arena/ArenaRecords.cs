using System;
using System.Collections.Generic;
using Ardun.Util;

namespace Halvo.Models.Data;

public class ArenaRankingListData
{
    public int rank { get; set; }
    public int score { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    public long userId { get; set; }
    public string userName { get; set; }
    public UserArenaRankData arenaRank { get; set; }
}

public class ArenaRentalCharacterInfoData
{
    public int rentalCharacterMasterId { get; set; }
    public string explanation { get; set; }
    public CharacterLargeData character { get; set; }
    public string skillCardsName { get; set; }
    public List<SkillCardData> skillCards { get; set; }
}

public class ArenaRoomData : IdentifiableLong
{
    public long id { get; set; }
    public ArenaRoom.PrivacyType privacyType { get; set; }
    public long userId { get; set; }  // the owner
    public long? password { get; set; }
    public DateTime matchingCancelAt { get; set; }
    public bool isRematchRoom { get; set; }

    public void UpdateUserId(long userId) => this.userId = userId;
}

public class ArenaRoomUserData
{
    public long userId { get; set; }
    public string name { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    public UserArenaRankData arenaRank { get; set; }
    public BattleRoom.StageSide? stageSide { get; set; }
    public DateTime joinedAt { get; set; }

    /// <summary>The player, until the server tells who is there.</summary>
    public void SetupSelf(UserArenaRankData arenaRank)
    {
        var user = MyUserData.Instance!.user;
        (userId, name, userSymbolSettingData) = (user.id, user.name, user.userSymbolSettingData);
        this.arenaRank = arenaRank;
        joinedAt = DateTimeUtil.Now;
    }
}

public class ArenaRoomUserInfoForPostBattleData : UserWithMainCharacterAvatarData
{
    public UserArenaRankData arenaRank { get; set; }
    public bool isTeammate { get; set; }
    public bool isFriend { get; set; }
    public bool isRequestingForFriendship { get; set; }
    public Room.RoomUserStatus roomUserStatus { get; set; }
}
