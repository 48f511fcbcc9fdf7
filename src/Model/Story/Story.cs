/*
 * Holds the enums that scenarios and event episodes of the story tables share.
 */
namespace Halvo.Models.Data;

public static class Story
{
    public enum Type { Adv = 1, Pve = 2 }

    public enum EnemyType { Normal = 1, Boss = 2 }

    public enum DifficultyType { None = 0, Normal = 1, Hard = 2, Expert = 3 }
}
