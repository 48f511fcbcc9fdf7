using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The figure on the stage.</summary>
public sealed partial class CharaStatusController
{
    const float FigureScale = 262;
    const int FigureOrder = 6;

    readonly BattleEffectController effectController = new();
    HalvoAvatarController? avatarController;
    int builds;

    /// <summary>Dresses the figure anew. Of several requests only the newest one counts.</summary>
    void SetAvatar(Action? onComplete)
    {
        var build = ++builds;
        HalvoAvatarController.CreateAsync(character, null).OnCompleted(made =>
        {
            if (!made.Success) return;
            if (build != builds || this.IsGone())
            {
                HalvoAvatarController.Destroy(made.Result);
                return;
            }
            HalvoAvatarController.Destroy(avatarController);
            avatarController = made.Result;
            avatarController.Object.SetParent(avatarRoot.Object);
            avatarController.Object.Placement.LocalPosition = Vector3.Zero;
            avatarController.Object.Placement.LocalScale = new Vector3(FigureScale, FigureScale, 1);
            avatarController.sortingOrder = FigureOrder;
            avatarController.SetDirectionRight();
            onComplete?.Invoke();
        });
    }

    void PlayEquippedAnimation()
    {
        if (avatarController.OrNull() is not { } figure) return;
        effectController.Obtain(SkillMotionCommonEffectSituation.GearEquip, (data, effect) =>
        {
            if (figure.IsGone()) return;
            effect.WarmUp(data, figure, isFor3dStage: true);
            effect.Play(data, isPlaySe: true);
        });
        figure.Flash();
        figure.PlayAnimationOnce("equip");
    }

    void RemoveAvatar()
    {
        builds++;
        HalvoAvatarController.Destroy(avatarController);
        avatarController = null;
    }

    protected override void OnDestroy()
    {
        effectController.Dispose();
        base.OnDestroy();
    }
}
