/*
 * Forms the root of the character records; the avatar, normal and large records extend it in turn.
 */
namespace Halvo.Models.Data;

public partial class CharacterMinimumData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int characterMasterId { get; set; }
    public int level { get; set; }
}
