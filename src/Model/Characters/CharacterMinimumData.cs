/*
 * Small record of one owned character: who owns it, its level and which master row describes it.
 * The master row is resolved on first use and then kept.
 */
namespace Halvo.Models.Data;

public class CharacterMinimumData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int characterMasterId { get; set; }
    public int level { get; set; }

    private CharacterMasterData? _characterMaster;

    public CharacterMinimumData()
    {
    }

    public CharacterMinimumData(long id, long userId, int characterMasterId, int level)
    {
        this.id = id;
        this.userId = userId;
        this.characterMasterId = characterMasterId;
        this.level = level;
    }

    /// <summary>
    /// Ids below 1 mean no character and give null without a lookup. Null is not remembered, so the
    /// check runs again on the next access.
    /// </summary>
    public CharacterMasterData? characterMaster =>
        _characterMaster ??= characterMasterId < 1 ? null : CharacterMasterData.Get(characterMasterId);

    public string levelString => $"Lv.{level}";
}
