using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed record CollectionWishListData(SceneObject itemPrefab, UserCollectionWishWithUserData data) : IResizableScrollListItemData;
