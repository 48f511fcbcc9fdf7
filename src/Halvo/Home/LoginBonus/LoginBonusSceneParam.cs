/*
 * Carries the home response and the bonuses into LoginBonusScene.
 */
using Halvo.Models.Data;

namespace Halvo;

public sealed record LoginBonusSceneParam(MypageResponse mypageResponse, LoginBonusListData loginBonusListData, bool fromHeaderBackKey);
