using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The end of a scenario, fought or read.</summary>
public sealed record StoryResultBaseParam(
    string title, IStoryMasterData? iStoryMasterData, bool isFirstTimeCleared, int gotCoin, int gotCommonSoul, List<DroppedProductData> gotDropItems,
    ChallengeClearInfoData? firstChallenge, ChallengeClearInfoData? secondChallenge, ChallengeClearInfoData? thirdChallenge, bool isAdventureResult, bool hasNextStory,
    StoryResultBaseParam.OnClickOkButtonDelegate? onClickOkButton, Action? onClickRetryButton, Action? onClickNextButton, Action? onCompleteAnimationOnce)
{
    public delegate void OnClickOkButtonDelegate(StoryResultBaseParam param);

    public int? storyMasterId => iStoryMasterData?.id;

    public static StoryResultBaseParam AfterBattle(
        IStoryMasterData? story, PveInfoResultResponse result, bool hasNextStory, OnClickOkButtonDelegate? onOk, Action? onRetry, Action? onNext, Action? onCompleteOnce = null) => new(
        "Battle Result", story, result.isFirstClear, result.gotCoin, result.gotCommonSoul, result.gotDropItems,
        result.challengesClearInfo?.firstChallenge, result.challengesClearInfo?.secondChallenge, result.challengesClearInfo?.thirdChallenge, false, hasNextStory, onOk, onRetry, onNext, onCompleteOnce);

    public static StoryResultBaseParam AfterAdventure(
        IStoryMasterData story, CompleteAdvResponse result, OnClickOkButtonDelegate? onOk, Action? onRetry = null, Action? onNext = null, Action? onCompleteOnce = null) => new(
        "Result", story, result.isAdvFirstTimeCleared, 0, 0, [],
        new ChallengeClearInfoData(true, result.isAdvFirstTimeCleared), null, null, true, false, onOk, onRetry, onNext, onCompleteOnce);

    /// <summary>By the number of the goal, from 1.</summary>
    public (IStoryChallengeMasterData? Challenge, ChallengeClearInfoData? Result) GetChallenge(int number) => number switch
    {
        1 => (iStoryMasterData?.firstChallengeData, firstChallenge),
        2 => (iStoryMasterData?.secondChallengeData, secondChallenge),
        _ => (iStoryMasterData?.thirdChallengeData, thirdChallenge),
    };
}
