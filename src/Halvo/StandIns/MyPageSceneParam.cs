using Halvo.Models.Data;

namespace Halvo;

public sealed record MyPageSceneParam(MypageResponse? mypageResponse, bool fromHeaderBackKey);
