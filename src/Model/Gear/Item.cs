/*
 * Numbers the item categories explicitly from 1; 0 names none.
 */
namespace Halvo.Models.Data;

public static class Item
{
    public enum Category
    {
        Collection = 1, CollectionParts = 2, GachaTicket = 3, Fever = 4, RecoverTirednessItem = 5, StarPiece = 6
    }
}
