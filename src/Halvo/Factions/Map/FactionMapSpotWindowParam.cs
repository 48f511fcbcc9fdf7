using System;
using Halvo.Models.Data;

namespace Halvo;

/// <param name="spotId">Asked for afresh whenever the window opens.</param>
/// <param name="shouldShowShield">Darkens what lies behind.</param>
/// <param name="seasonSpotForListData">Drawn at once; without it the window waits for the answer.</param>
/// <param name="onClose">The player has closed it, and it has folded.</param>
/// <param name="vote">For executives, while they can vote for it.</param>
public sealed record FactionMapSpotWindowParam(int spotId, bool shouldShowShield, SeasonSpotForListData? seasonSpotForListData, Action? onClose, SpotInfoForChatResponse? vote = null);
