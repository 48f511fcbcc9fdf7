/*
 * Numbers the inquiry categories explicitly from 1; 0 names none.
 */
namespace Halvo.Models.Data;

public static class Inquiry
{
    public enum Category { Bug = 1, Story = 2, Battle = 3, Faction = 4, Skill = 5, Game = 6, BattleItem = 7, Other = 8 }
}
