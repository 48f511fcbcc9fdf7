using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What lies under a fighter's feet: whose he is, whether he can move, and that he joins an attack.</summary>
public sealed partial class BattleAvatarShadow : Component, IPerFrameUpdatableComponent, IHighlightable
{
    public SceneObject sceneObject => Object;

    public bool IsDisposed => false;

    public void Setup(Placement avatarTransform, int sortingOrder)
    {
    }

    public void OnSetCharacter(BattleCoreCharacter.ThemeColor themeColor, bool isBoss)
    {
    }

    public void UpdatePerFrame(float deltaTime)
    {
    }

    public void SetVisible(bool visible)
    {
    }

    /// <summary>How full the move gauge is, from 0 to 1.</summary>
    public void UpdateMoveState(float ratio)
    {
    }

    public void SetBossMode()
    {
    }

    public void SetAdditionalAttackMode(bool isActive)
    {
    }

    public void OnDidAdditionAttackInvoked()
    {
    }

    /// <summary>It is the turn of the fighter's side.</summary>
    public void SetActiveState(bool isActive)
    {
    }

    public void SetGrayout(bool enabled)
    {
    }

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    public void Dispose()
    {
    }
}
