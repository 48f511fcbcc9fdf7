using Engine;

namespace Halvo;

/// <summary>The badge of skills that wait for something.</summary>
public sealed class BattleSkillCardBlueApBase : Component, IUiComponent
{
    [Layout] BattleApEffApBlueAeAnimation _blueApBase = null!;
    [Layout] AfterEffectsAnimation _blueApEffect = null!;

    public void PlayAnimation()
    {
        if (_blueApBase.currentCutName != "on") _blueApBase.Play("on");
        if (_blueApEffect.Object.Active) return;
        _blueApEffect.Object.Active = true;
        _blueApEffect.Play("on");
    }

    public void StopAnimation()
    {
        if (_blueApBase.currentCutName != "off") _blueApBase.Play("off");
        _blueApEffect.Object.Active = false;
    }

    public void SetColor(Color color) => _blueApBase.SetColor(color);
}
