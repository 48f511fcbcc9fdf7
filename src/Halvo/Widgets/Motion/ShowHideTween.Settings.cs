using System.Numerics;
using Engine;

namespace Halvo;

public partial class ShowHideTween
{
    [Layout] OnAwakeAction onAwakeAction = OnAwakeAction.CallHideImmediately;
    [Layout] OnShowHideAction onShowHideAction = OnShowHideAction.Noting;
    [Layout] DisplayShieldType displayShieldType = DisplayShieldType.Nothing;

    /// <summary>How long hiding takes, in frames of 1/60 s.</summary>
    [Layout] float hideFrame60 = 8;

    [Layout] PositionSettingType hidePositionSettingType = PositionSettingType.AwakeDiffValue;
    [Layout] Vector2 hidePosition;
    [Layout] Ease hidePositionEase = Ease.Linear;
    [Layout] Vector2 hideScale = Vector2.One;
    [Layout] Ease hideScaleEase = Ease.Linear;
    [Layout] float hideAlpha = 1;
    [Layout] Ease hideAlphaEase = Ease.Linear;

    [Layout] public float showFrame60 { get; private set; } = 8;

    [Layout] PositionSettingType showPositionSettingType = PositionSettingType.AwakeDiffValue;
    [Layout] Vector2 showPositon = default;
    [Layout] Ease showPositionEase = Ease.Linear;
    [Layout] Vector2 showScale = Vector2.One;
    [Layout] Ease showScaleEase = Ease.Linear;
    [Layout] float showAlpha = 1;
    [Layout] Ease showAlphaEase = Ease.Linear;

    /// <summary>The pose that an object takes when it is made.</summary>
    public enum OnAwakeAction
    {
        Noting = 0,
        CallHideImmediately = 1,
        CallShowImmediately = 2,
    }

    /// <summary>Whether the object is switched on with the shown pose and off with the hidden one.</summary>
    public enum OnShowHideAction
    {
        Noting = 0,
        SetActiveInactive = 1,
    }

    /// <summary>Whether touches are kept away while it moves.</summary>
    public enum DisplayShieldType
    {
        Nothing = 0,
        DisplayShield = 1,
    }

    public enum PositionSettingType
    {
        /// <summary>Seen from where the layout has put it.</summary>
        AwakeDiffValue = 0,
        LocalPosition = 1,
    }
}
