/*
 * Faces numbered 0 to 10 without gaps, which ToJapaneseString relies on when it uses the number as
 * an array index.
 */
namespace Halvo.Models.Data;

public static class Npc
{
    public enum FacialExpressionType
    {
        Normal = 0, Angry = 1, Happy = 2, Sad = 3, Mad = 4, VeryMad = 5, Shy = 6, Amazed = 7, Pleasure = 8, Smug = 9,
        Poison = 10
    }
}
