/*
 * Fills the board with the first goal of a scenario and lets its parts appear one after another.
 * Show does it all in one call; the story must have a firstChallengeData, which
 * StoryAdventureResultWindow checks before calling.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The board that opens after a scenario was read: its one goal, and the present for the first time.</summary>
public sealed class StoryAdventureBoard : BaseScript
{
    [Layout] UiRect plate = null!;
    [Layout] Text goal = null!;
    [Layout] UiRect star = null!;
    [Layout] UiRect burst = null!;
    [Layout] SceneObject presentRoot = null!;
    [Layout] SceneObject clearedImage = null!;
    [Layout] UiRect okButton = null!;

    public void Show(IStoryMasterData story, bool isFirstTime)
    {
        Object.Active = true;
        goal.Value = story.firstChallengeData!.description;
        presentRoot.Active = isFirstTime;
        clearedImage.Active = !isFirstTime;
        if (isFirstTime) ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, presentRoot).SetData(story.firstChallengeData.productDataWithAmount).SetOnClickDefault();
        // Shrunk to nothing before the sequence starts, or the parts would be visible before their
        // turn.
        foreach (var part in new[] { star, burst, okButton }) part.LocalScale = new(0, 0, 1);
        plate.LocalScale = new(1, 0, 1);
        // The steps add up to 0.72. The star stays at 0 until the plate is open, then jumps to 4
        // and falls to 1.
        new Sequence()
            .Append(plate.ScaleYTo(1, 0.2).Ease(Ease.OutBack))
            .Call(() => star.LocalScale = new(4, 4, 1)).Append(star.ScaleTo(1, 0.16).Ease(Ease.InCubic))
            .Append(burst.ScaleTo(1, 0.2).Ease(Ease.OutBack))
            .Append(okButton.ScaleTo(1, 0.16).Ease(Ease.OutBack));
    }
}
