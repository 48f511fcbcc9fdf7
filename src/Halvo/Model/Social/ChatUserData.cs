/*
 * Pairs a user with their main character for chat, as author or as mention target.
 */
namespace Halvo.Models.Data;

public partial class ChatUserData
{
    public UserMinimumData user { get; set; }
    public CharacterMinimumData mainCharacter { get; set; }
}

public partial class MentionToUserData
{
    public UserMinimumData user { get; set; }
    public CharacterMinimumData mainCharacter { get; set; }
}
