/*
 * Opens the gear screen and ties the back button and the end of an enhancement to its controller.
 */
using Engine;

namespace Halvo;

/// <summary>All the gear that the player owns.</summary>
public sealed class EquipItemListScene : SceneRoot, IEnhanceableBattleItem
{
    [Layout] public EquipItemListController controller { get; private set; } = null!;

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        CheckChangingDate();
        generalHeader.ShowImmediately();
        // The shield goes up before Setup, which takes it down through onComplete once the drops
        // have started, not when they have landed.
        var setup = new ShieldObject(ShieldObject.Type.Clear);
        controller.Setup(setup.Dispose);
    }

    public void OnClickBackButton()
    {
        // In a sale the first press only ends the sale; the next one leaves.
        if (!controller.TryLeaveSale()) controller.OnClickBackToMyPage();
    }

    public void UpdateEnhancedBattleItem() => controller.Reload();

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(EquipItemListScene), GeneralHeader.DisplayType.Description).HideHeaderIcon();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }
}
