/*
 * Plays the lesson of the collection list in two spoken passages, with the spotlight first on the
 * compile button and then on the exchange button of the first displayed treasure. Each step starts
 * in the callback of the one before.
 */
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>At the first visit she points at both buttons of the first treasure.</summary>
public sealed partial class CollectionListScene
{
    static TutorialManager Guide => BaseScene.instance!.tutorialManager;

    void PlayFirstTimeTutorial()
    {
        // With no treasure on display there is nothing to point at, and the lesson is left out.
        if (_partsList.displayedItems.OfType<CollectionPartsListItem>().FirstOrDefault() is not { } subject) return;
        // The spotlight is placed by the button's rect, so the list must not move under it; the
        // last callback turns scrolling on again.
        _partsList.scrollRect.Enabled = false;
        Guide.SpotlightSetAsFirstSibling();
        subject.ShowAsExample();
        Guide.character.ShowAndPlay(NpcWordsMasterData.GetDatas("first_time_collection_list_1"), onShown: () => Point(subject.compileButton), onPlayed: () =>
        {
            Guide.character.ClearSerif();
            Point(subject.exchangeButton);
            Guide.character.Play(NpcWordsMasterData.GetDatas("first_time_collection_list_2"), () => Guide.character.Hide(() => Guide.SpotlightHide(() =>
            {
                _partsList.scrollRect.Enabled = true;
                UpdateDisplayItems();
            })));
        });
    }

    static void Point(ButtonBase button)
    {
        TutorialManager.SetTag(TutorialManager.TagName.Tutorial1, button.Object);
        Guide.SpotlightShow(TutorialManager.TagName.Tutorial1, button.Rect, Guide.EnableRaycasts, shape: new(1, 0.5f));
    }
}
