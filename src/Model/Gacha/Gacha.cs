/*
 * Numbers what a draw consumes and yields; 0 names nothing.
 */
namespace Halvo.Models.Data;

public static class Gacha
{
    public enum ConsumeType { Stone = 1, Ticket = 2 }

    public enum ContentType { SkillCard = 1, BattleItem = 2 }
}
