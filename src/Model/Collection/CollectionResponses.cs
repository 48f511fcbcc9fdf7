/*
 * Reply bodies for exchanging collection rewards and cards and for handling wishes. The user's own
 * info carries wishes in the minimum form, while the wish list carries them with user data, so its
 * entries can show whose they are. Replies without fields bring no updated state for the caller to
 * apply.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserCollectionInfoResponse
{
    public List<UserCollectionWishMinimumData> wishList { get; set; }
    public List<UserCollectionExchangeCountData> exchangeCounts { get; set; }
}

public class UserCollectionExchangeResponse
{
    public Product.WarnType warnType { get; set; }
}

public class UserCollectionCardInfoResponse
{
    public List<UserCollectionCardCountData> cardCounts { get; set; }
}

public class UserCollectionWishListResponse
{
    public List<UserCollectionWishWithUserData> wishList { get; set; }
}

public class UserCollectionWishRequestResponse
{
    public UserCollectionWishMinimumData wish { get; set; }
}

public class UserCollectionWishGrantResponse
{
    public UserCollectionWishMinimumData wish { get; set; }
}

public class UserCollectionAssembleResponse;

public class UserCollectionCardExchangeResponse;

public class UserCollectionWishCancelResponse;

public class UserCollectionWishHideResponse;
