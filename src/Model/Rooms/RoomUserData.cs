using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class RoomUserData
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

    public CharacterNormalData? selectedCharacter => characters.Find(character => character.id == characterId);

    /// <summary>The one that the change button leads to.</summary>
    public CharacterNormalData nextCharacter =>
        characters[(characters.FindIndex(character => character.id == characterId) + 1) % characters.Count];

    /// <summary>The player with the party used last, until the server tells who is there.</summary>
    public void CreateSelf()
    {
        var player = MyUserData.Instance!;
        user = player.user;
        characters = player.GetLastUseCharacters().Take(Party.Characters).OfType<CharacterNormalData>().ToList();
        characterId = characters[0].id;
        characterSkillCards = player.GetSkillDeckByCharacterId(characterId);
        status = Room.RoomUserStatus.Prepare;
    }

    public void SetCharacterId(DateTime executeAt, long id) => (characterIdTime, characterId) = (executeAt, id);

    public void SetStatus(DateTime executeAt, Room.RoomUserStatus status) => (statusTime, this.status) = (executeAt, status);

    public void SetTime(DateTime executeAt) => characterIdTime = statusTime = executeAt;
}
