/*
 * Frames the forge as a scene: it takes the parameter, sets up the controller, and plays the way
 * in and out. InitWithParam must have stored the parameter before StartScene uses it. Back presses
 * go to the controller first, which may use them to return from its list. Otherwise the scene
 * tells the other screens, runs the callback, hides its parts and removes itself.
 */
using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The forge. It lies over the screen from which it was opened.</summary>
public sealed class EquipItemEnhanceScene : SceneRoot
{
    [Layout] EquipItemEnhanceController _controller = null!;
    [Layout] ShowHideTween _leftShowHide = null!;
    [Layout] ShowHideTween _rightShowHide = null!;
    [Layout] ShowHideTween _rightBottomShowHide = null!;
    [Layout] Image _background = null!;

    Param? _param;
    bool isLeaving;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as Param;
        // StartScene then skips the controller's setup, but the scene still opens and can be left.
        if (_param == null) Debug.LogError("シーン遷移時のパラメータが不正");
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        isLeaving = false;
        if (_param != null) _controller.Setup(_param.userBattleItem, null);
        var opening = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(_background.FadeTo(1, 0.35)).Append(_leftShowHide.Show()).Join(_rightShowHide.Show()).Append(_rightBottomShowHide.Show()).OnEnd(opening.Dispose);
    }

    /// <summary>
    /// Takes the same way as the back button. The answer is true even if only the list was closed,
    /// or if leaving has already begun.
    /// </summary>
    public override bool TryClose()
    {
        OnClickBackButton();
        return true;
    }

    public void OnClickBackButton()
    {
        // The flag is tested first, so a second press during the way out neither reaches the
        // controller nor notifies the screens again.
        if (isLeaving || _controller.OnClickBackButton()) return;
        isLeaving = true;
        var leaving = new ShieldObject(ShieldObject.Type.Clear);
        // The screens are updated before the background fades, so they already show the new state
        // when they come into view.
        foreach (var screen in sceneManager.GetActiveScenes().OfType<IEnhanceableBattleItem>()) Guard.Run(screen.UpdateEnhancedBattleItem);
        Guard.Run(() => _param?.onCloseScene?.Invoke());
        new Sequence().Append(_rightBottomShowHide.Hide()).Append(_leftShowHide.Hide()).Join(_rightShowHide.Hide()).Append(_background.FadeTo(0, 0.2)).OnEnd(() =>
        {
            sceneManager.RemoveScene<EquipItemEnhanceScene>();
            leaving.Dispose();
        });
    }

    protected override void Init()
    {
        base.Init();
        // Starts transparent, because StartScene fades it in.
        _background.Color = Color.White.WithAlpha(0);
        generalHeader.Setup(nameof(EquipItemEnhanceScene), GeneralHeader.DisplayType.Description);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }

    public sealed record Param(UserBattleItemData userBattleItem, Action? onCloseScene);
}
