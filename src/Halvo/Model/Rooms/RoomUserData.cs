using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class RoomUserData
{
    public UserMinimumData user { get; set; }
    public List<CharacterNormalData> characters { get; set; }
    public long characterId { get; set; }  // the selected one of characters
    public List<SkillCardData> characterSkillCards { get; set; }
    public Room.RoomUserStatus status { get; set; }
    public DateTime joinedAt { get; set; }
    public bool isRookie { get; set; }
    public DateTime characterIdTime { get; set; }  // when characterId was last changed
    public DateTime statusTime { get; set; }  // when status was last changed
}
