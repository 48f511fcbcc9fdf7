using System;
using Engine;

namespace Halvo;

/// <summary>What a character is worth and what he wears.</summary>
public sealed class CharaStatusScene : SceneRoot, IEnhanceableBattleItem
{
    [Layout] CharaStatusController controller = null!;

    public void ShowHeader(string key) => generalHeader.Setup(key, GeneralHeader.DisplayType.Description).HideHeaderIcon().AskBeforeHome(leave => controller.AskBeforeLeaving(() => CharaTopScene.AskBeforeLeaving(leave))).ShowImmediately();

    public void UpdateEnhancedBattleItem() => controller.UpdateEnhancedBattleItem();

    public override void InitAsync(Action onComplete)
    {
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, controller.OnClickBackButton);
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        ShowHeader(nameof(CharaStatusScene));
        controller.charaTopScene.sideBar.SetSideCharaDepth<CharaStatusScene>();
        controller.OnStartScene();
    }
}
