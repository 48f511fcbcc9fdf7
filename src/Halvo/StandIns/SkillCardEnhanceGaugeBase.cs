using Engine;
using Halvo.Models.Data;

namespace Halvo;

public abstract class SkillCardEnhanceGaugeBase : BaseScript, IUiComponent
{
    public enum TextType
    {
        Level = 0,
        Progress = 1,
    }

    public abstract void Setup(SkillCardData card, TextType textType, int currentGotCount);

    public void ChangeTextType(TextType textType)
    {
    }
}
