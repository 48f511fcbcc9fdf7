using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A figure that changes its clothes. Of several requests only the newest one counts.</summary>
public sealed class HeroFigure : BaseScript, IUiComponent
{
    [Layout("figureScale")] float scale = 262;
    [Layout] int order = 6;
    [Layout] bool facesLeft = false;

    readonly BattleEffectController effectController = new();
    HalvoAvatarController? avatarController;
    int builds;

    public void Dress(IHalvoAvatarRenderingData look, Action? onComplete = null)
    {
        var build = ++builds;
        HalvoAvatarController.CreateAsync(look, null).OnCompleted(made =>
        {
            if (!made.Success) return;
            if (build != builds || this.IsGone())
            {
                HalvoAvatarController.Destroy(made.Result);
                return;
            }
            HalvoAvatarController.Destroy(avatarController);
            avatarController = made.Result;
            avatarController.Object.SetParent(Object);
            avatarController.Object.Placement.LocalPosition = Vector3.Zero;
            avatarController.Object.Placement.LocalScale = new Vector3(scale, scale, 1);
            avatarController.sortingOrder = order;
            if (facesLeft) avatarController.SetDirectionLeft();
            else avatarController.SetDirectionRight();
            onComplete?.Invoke();
        });
    }

    public void PlayEquipped()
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

    public void Leave()
    {
        builds++;
        HalvoAvatarController.Destroy(avatarController);
        avatarController = null;
    }

    protected override void Format()
    {
        Leave();
        base.Format();
    }

    protected override void OnDestroy()
    {
        effectController.Dispose();
        base.OnDestroy();
    }
}
