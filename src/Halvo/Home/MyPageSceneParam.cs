using Halvo.Models.Data;

namespace Halvo;

/// <summary>Travels with everybody who comes home.</summary>
public sealed class MyPageSceneParam(MypageResponse? myPageResponse, bool fromHeaderBackKey)
{
    /// <summary>The player came with the button of the common bar: nothing needs to make an entrance.</summary>
    public bool fromHeaderBackKey { get; set; } = fromHeaderBackKey;

    /// <summary>What the caller has fetched already.</summary>
    public MypageResponse? myPageResponse { get; set; } = myPageResponse;
}
