using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where a pin rests among the controls. A tap calls it back, a drag pulls it back and out again.</summary>
public sealed class BattleNaviHome : Component, IUiComponent, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    [Layout] RaycastTarget2D raycastTarget = null!;
    [Layout] UiRect iconHome = null!;
    [Layout] Graphic? signLabel = null;

    /// <summary>Holds the place while the pin is away.</summary>
    [Layout] Graphic? myFlag = null;

    BattleNaviManager _manager = null!;
    bool _enabled;

    public BattleCoreCharacter.ThemeColor themeColor { get; private set; }

    /// <summary>Null where the player has no pin of this colour.</summary>
    public UiRect? iconHomeTransform => _enabled ? iconHome : null;

    /// <summary>Against others the player has his own pin; in quests he sends his friends.</summary>
    public void Setup(BattleNaviManager manager, BattleCoreCharacter.ThemeColor themeColor, Battle.Type battleType)
    {
        (_manager, this.themeColor) = (manager, themeColor);
        _enabled = battleType == Battle.Type.Gvg == (themeColor == BattleCoreCharacter.ThemeColor.SelfYellow);
        if (signLabel != null) signLabel.Enabled = _enabled && battleType == Battle.Type.Gvg;
        OnIconStateChange(BattleNaviIcon.State.Home);
    }

    public void OnIconStateChange(BattleNaviIcon.State state)
    {
        raycastTarget.Enabled = _enabled && state == BattleNaviIcon.State.Stage;
        if (myFlag != null) myFlag.Enabled = _enabled && state != BattleNaviIcon.State.Home;
    }

    public void OnPointerClick(Pointer pointer) => _manager.OnHomeClick(themeColor);

    public void OnBeginDrag(Pointer pointer) => _manager.OnHomeBeginDrag(themeColor);

    public void OnDrag(Pointer pointer) => _manager.OnHomeDrag(themeColor, pointer);

    public void OnEndDrag(Pointer pointer) => _manager.OnHomeEndDrag(themeColor);

    protected override void OnCreate()
    {
        raycastTarget.Enabled = false;
        if (signLabel != null) signLabel.Enabled = false;
        if (myFlag != null) myFlag.Enabled = false;
    }
}
