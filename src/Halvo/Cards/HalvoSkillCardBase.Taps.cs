/*
 * Passes taps and long presses on a skill card to handlers, together with the skill the card holds
 * at that moment. The button, its effect and its raycast target are fetched or added on first use.
 * Reading button also hooks up OnClick and OnLongPress. SetOnClickDefault enables all three and
 * makes a tap open the detail popup.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public partial class HalvoSkillCardBase
{
    OnClickDelegate? _onClick;
    OnLongPressDelegate? _onLongPress = null;
    ButtonBase? _button;
    CommonButtonEffect? _buttonEffect;
    RaycastTarget2D? _buttonRaycast;

    public delegate void OnClickDelegate(SkillData? skill);

    public delegate void OnLongPressDelegate(SkillData? skill);

    public ButtonBase button
    {
        get
        {
            // This early return keeps the handlers from being added again at a later read, which
            // would run them twice per tap.
            if (_button != null) return _button;
            _button = Object.GetOrAdd<ButtonBase>();
            _button.onClick.Add(OnClick);
            _button.onLongPress.Add(OnLongPress);
            return _button;
        }
    }

    public CommonButtonEffect buttonEffect => _buttonEffect ??= Object.GetOrAdd<CommonButtonEffect>();

    public RaycastTarget2D buttonRaycast => _buttonRaycast ??= Object.GetOrAdd<RaycastTarget2D>();

    public void OnClick(Pointer pointer) => _onClick?.Invoke(_skill);

    public void OnLongPress()
    {
        Debug.LogWarning("on long press invoke");
        _onLongPress?.Invoke(_skill);
    }

    public void OpenDetail(SkillCardDetailPopupScene.Param param) => SkillCardDetailPopupScene.Open(sceneManager, param);

    public void OpenDetail(SkillData skill) => OpenDetail(new SkillCardDetailPopupScene.Param { skillData = skill });

    /// <summary>A tap explains the card, or what it is asked to say.</summary>
    public void SetOnClickDefault(Func<SkillCardDetailPopupScene.Param?>? describe = null)
    {
        button.Enabled = buttonEffect.Enabled = buttonRaycast.Enabled = true;
        // Asked at each tap: what describe returns goes first, and if it is missing or returns
        // null the card's own skill is shown.
        _onClick = skill =>
        {
            if (describe?.Invoke() is { } param) OpenDetail(param);
            else if (skill != null) OpenDetail(skill);
            else Debug.LogError("データがありません");
        };
    }
}
