/*
 * Pairs a user with a main character, once for chat and once for mentions. The two classes share
 * no base, so a change to one does not reach the other.
 */
namespace Halvo.Models.Data;

public class ChatUserData
{
    public UserMinimumData user { get; set; }
    public CharacterMinimumData mainCharacter { get; set; }

    public void SetupUser(UserMinimumData user) => this.user = user;

    public void SetupMainPlayer(CharacterMinimumData character) => mainCharacter = character;
}

public class MentionToUserData
{
    public UserMinimumData user { get; set; }
    public CharacterMinimumData mainCharacter { get; set; }

    public void SetupUser(UserMinimumData user) => this.user = user;

    public void SetupMainPlayer(CharacterMinimumData character) => mainCharacter = character;
}
