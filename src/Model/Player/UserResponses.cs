/*
 * Carries a player's profiles and currency balances as plain data, with empty answers for edits.
 */
namespace Halvo.Models.Data;

public class UserMyProfileResponse
{
    public UserMyProfileData myProfile { get; set; }
}

public class UserProfileResponse
{
    public UserProfileData profile { get; set; }
}

public class UserStoneInfoResponse
{
    /// <summary>
    /// Stored as received, not added up from the paid and free amounts, so code that changes one
    /// must update the others.
    /// </summary>
    public int havingAmount { get; set; }
    public int paidHavingAmount { get; set; }
    public int freeHavingAmount { get; set; }
}

public class UserCoinInfoResponse
{
    public int havingAmount { get; set; }
    public int paidHavingAmount { get; set; }
    public int freeHavingAmount { get; set; }
}

public class UserEditNameResponse;

public class UserEditCommentResponse;
