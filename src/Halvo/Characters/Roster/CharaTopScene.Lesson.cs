using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Two guided walks begin here: into the first deck, and later to the growth map.</summary>
public sealed partial class CharaTopScene
{
    /// <summary>The cards right below a button are not meant.</summary>
    static readonly Vector2 flat = new(1.08f, 0.36f);

    static bool IsPupil(CharacterLargeData chara) => chara.characterMasterId == MasterData.Constant.TUTORIAL_MAIN_CHARACTER_ID;

    /// <summary>The mode has been changed by hand.</summary>
    public void OnChangedMode()
    {
        ShowHeader(currentMode);
        if (!guide.growthTutorialStarted) return;
        guide.SpotlightHide();
        if (currentMode == CharaTopList.Mode.Status) new Sequence().Wait(0.6).Shielded().OnComplete(() => PointAt(static row => row.enhanceButton, TutorialHand.Direction.DownLeft, new Vector2(-50, -14)));
    }

    public void EndPointing()
    {
        if (guide.isSpotlightDisplayed) guide.SpotlightHide();
    }

    void PrepareLesson()
    {
        if (TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) && TutorialUtil.IsPlayableEnhanceTutorial())
        {
            guide.growthTutorialStarted = true;
            startMode = CharaTopList.Mode.Skill;
        }
    }

    void StartLesson()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd))
        {
            charaTopList.ScrollTo(IsPupil);
            PointAt(static row => row.deckEditButton, TutorialHand.Direction.DownLeft, new Vector2(-70, -8));
        }
        else if (guide.growthTutorialStarted)
        {
            charaTopList.ScrollTo(IsPupil);
            guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("tutorial_chara_top_growth_tree_unlocked"), null, () =>
            {
                if (this.IsGone()) return;
                TutorialUtil.SetTag(TutorialManager.TagName.Tutorial2, footerButtonRoot.Object);
                guide.SpotlightShow(TutorialManager.TagName.Tutorial2, footerButtonRoot, handDirection: TutorialHand.Direction.UpLeft, handOffset: new Vector2(-50, 20), shape: flat);
            });
        }
    }

    /// <summary>Without the pupil nothing is pointed at, and nothing is shut.</summary>
    void PointAt(Func<CharaTopListItem, ShowHideTween> button, TutorialHand.Direction hand, Vector2 offset)
    {
        if (this.IsGone() || charaTopList.FindRow(IsPupil) is not { } row) return;
        var target = button(row);
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, target.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, target.Rect, handDirection: hand, handOffset: offset, shape: flat);
    }
}
