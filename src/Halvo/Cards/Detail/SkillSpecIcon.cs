using Engine;

namespace Halvo;

/// <summary>A sign and what it stands for.</summary>
public sealed class SkillSpecIcon : Component, IUiComponent
{
    [Layout] Image _icon = null!;
    [Layout] Text _text = null!;

    public void Initialize(SkillSpecIconParam param)
    {
        _icon.ReplaceSprite(param.sprite);
        _text.Value = param.text;
    }
}
