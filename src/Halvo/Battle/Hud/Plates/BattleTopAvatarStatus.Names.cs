using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Name and gauge move into the button over the fighter while he can be aimed at.</summary>
public sealed partial class BattleTopAvatarStatus
{
    BattleTopAvatarHpGauge hpGauge = null!;
    BattleTopAvatarMyName? myName;
    BattleTopAvatarName? nameLabel;
    BattleTopAvatarBossMark? bossMark;
    BattleTopAvatarAdditionalAttackDisplay? additionalAttackDisplay;

    /// <summary>His name stands in the button over him.</summary>
    bool isNameInButton;

    public void SetName()
    {
        nameLabel ??= SceneObject.Instantiate(nameTemplate, nameRoot);
        nameLabel.OnNewCharacter(character!.name, isAlly, isSelf);
        if (isSelf)
        {
            if (myName == null)
            {
                myName = SceneObject.Instantiate(myNameTemplate, myNameRoot);
                myName.Setup();
            }
            myName.SetName(character.name);
        }
        ShowName(overhead: true);
    }

    public void SetEnableAiLabel(bool enabled)
    {
        enabled &= !autoIndicatorForbidden && !isNameInButton && !isSmall;
        if (aiLabel.Enabled == enabled) return;
        aiLabel.Enabled = enabled;
        var place = new Vector2(enabled ? AiLabelRoom : 0, 0);
        if (nameLabel != null) nameLabel.Rect.AnchoredPosition = place;
        if (myName != null) myName.Rect.AnchoredPosition = place;
        FitName();
    }

    /// <summary>A name shares its line with the sign of those who play by themselves and with the mark of a boss.</summary>
    void FitName()
    {
        var (left, right) = _isCramped ? (-HalfCell, HalfCell) : (-HalfRoom, HalfRoom);
        if (_isBoss) (left, right) = _isCramped ? (CrampedNameX, right) : (NameX, right / BossScale);
        if (aiLabel.Enabled) (left, right) = (BesideAiLabel - AiLabelRoom, right - AiLabelRoom);
        nameLabel?.Fit(left, right);
        myName?.Fit(left, right);
    }

    public void UpdateInvokeButtonTree(BattleInvokeButton? button)
    {
        UpdateName(button);
        Move(hpGauge.Object, button?.GetActiveHpGaugeRoot() ?? hpGaugeRoot);
    }

    void UpdateName(BattleInvokeButton? button)
    {
        isNameInButton = button is { visible: true };
        if (button == null || !isNameInButton)
        {
            if (Move(nameLabel!.Object, nameRoot)) nameLabel.Rect.AnchoredPosition = Vector2.Zero;
            ShowName(overhead: true);
            return;
        }
        SetEnableAiLabel(false);
        var place = button.GetActiveNameRoot();
        if (place != null && Move(nameLabel!.Object, place)) nameLabel.Rect.AnchoredPosition = Vector2.Zero;
        ShowName(overhead: false);
        nameLabel!.Object.Active = place != null && !isSmall;
    }

    /// <summary>Over their heads the player's own fighter has his flag, and all others have their name.</summary>
    void ShowName(bool overhead)
    {
        if (myName != null) myName.Object.Active = overhead && isSelf;
        nameLabel!.Object.Active = !isSelf;
    }

    static bool Move(SceneObject part, SceneObject place)
    {
        if (part.Parent == place) return false;
        part.SetParent(place);
        return true;
    }
}
