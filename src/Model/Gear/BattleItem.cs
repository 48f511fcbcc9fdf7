/*
 * Numbers the gear categories explicitly from 1; 0 names none.
 */
namespace Halvo.Models.Data;

public static class BattleItem
{
    public enum CategoryType { Glove = 1, Tops = 2, Bottoms = 3, Shoes = 4, Accessory = 5 }
}
