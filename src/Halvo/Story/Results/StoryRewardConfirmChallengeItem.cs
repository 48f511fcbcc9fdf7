/*
 * Shows one goal with its star, text and present; StoryRewardConfirmWindow uses it for the three
 * goals and for completing them all.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A goal with its present, and whether it has been reached.</summary>
public sealed class StoryRewardConfirmChallengeItem : BaseScript
{
    [Layout] Image star = null!;
    [Layout] Sprite starSprite = null!;
    [Layout] Sprite emptyStarSprite = null!;
    [Layout] Text description = null!;
    [Layout] SceneObject thumbnailRoot = null!;

    public void Setup(IStoryChallengeMasterData? challenge, bool isCleared)
    {
        // A scenario may lack this goal: the item is then hidden and the rest left untouched, as
        // there is nothing to read from.
        Object.Active = challenge != null;
        if (challenge == null) return;
        star.Sprite = isCleared ? starSprite : emptyStarSprite;
        description.Value = challenge.description;
        ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size80x80, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, thumbnailRoot).SetData(challenge.productDataWithAmount).SetOnClickDefault();
    }
}
