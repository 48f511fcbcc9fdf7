namespace Halvo.Models.Data;

public class UserItemData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int itemId { get; set; }
    public int havingAmount { get; set; }

    private ItemData? _itemMaster;

    public ItemData? itemMaster => _itemMaster ??= itemId < 1 ? null : ItemData.Get(itemId);

    public ProductDataWithAmount productDataWithAmount => new(itemMaster!.productData, havingAmount);

    public static UserItemData? GetByItemId(int itemId) => MyUserData.Instance!.userItems.Find(item => item.itemId == itemId);

    public static int GetHavingAmountByItemId(int itemId) => GetByItemId(itemId)?.havingAmount ?? 0;
}
