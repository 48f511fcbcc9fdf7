using Engine;

namespace Halvo;

public sealed class BattleOverAvatarUiInvokeButtonLayer : BattleOverAvatarUiSortingLayer<BattleInvokeButton>
{
    [Layout] BattleInvokeButton template = null!;

    public void Setup(BattleOverAvatarUiManager manager) =>
        Setup(manager, new OverAvatarUiPool<BattleInvokeButton>(template, autoRelease: false, static button => button.Setup()));

    /// <summary>The same one until it is released.</summary>
    public override BattleInvokeButton Get(IOverAvatarUiLocator locator)
    {
        var used = GetInstance(locator, locator.GetType().Name);
        used.element ??= Pool.Get(used.root.Object, locator);
        SetNeedForSort();
        return used.element;
    }

    /// <summary>Whoever is aimed at lies on top: his button can be tapped wherever it is seen.</summary>
    protected override int RowOf(IOverAvatarUiLocator locator, BattleInvokeButton element) => element.isAimedAt ? int.MaxValue : locator.stageY;

    protected override void UpdateElement(IOverAvatarUiLocator locator, UsingInstance used, BattleInvokeButton element, float deltaTime)
    {
        Manager.CalculateTransform(out var scale, out var position, Rect, locator.position, 0, locator.offsetY, locator.is3d);
        used.Place(position, scale);
    }
}
