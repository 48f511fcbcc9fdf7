using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lays the deck of the character on whom the list works.</summary>
public sealed class CharaSkillDeckEditScene : SceneRoot
{
    const int DragThreshold = 16;

    [Layout] DeckEditController controller = null!;

    DragThresholdAdjuster? dragSenseAdjuster;

    public override void InitAsync(Action onComplete)
    {
        generalHeader.Setup(nameof(CharaSkillDeckEditScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().SetOnClickHeaderBackButtonOnce(controller.SaveDeck).AskBeforeHome(controller.AskBeforeHome);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, controller.OnClickBackButton);
        controller.OnInitAsync();
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        dragSenseAdjuster = World.Find<DragThresholdAdjuster>();
        dragSenseAdjuster?.SetDragThreshold(DragThreshold);
        generalHeader.ShowImmediately();
        controller.OnStartScene(controller.StartLesson);
    }

    public override bool TryClose()
    {
        controller.OnClickBackButton();
        return true;
    }

    /// <summary>The card's page has taken it out of the deck.</summary>
    public void OnDetachCard(SkillCardData card) => controller.OnDetachCard();

    protected override void Format()
    {
        dragSenseAdjuster?.SetDefault();
        generalHeader.RemoveOnClickHeaderBackButton();
        sceneManager.RemoveScene<SkillCardDetailPopupScene>();
        base.Format();
    }
}
