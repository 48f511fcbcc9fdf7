using Engine;

namespace Halvo;

/// <summary>Sirens and a name. A tap cuts it short once the name has been read.</summary>
public sealed class BattleBossAppearMessage : AfterEffectsAnimation, IPointerClick
{
    const int NameFrame = 98, EndFrame = 155;

    [Layout] Text bossNameText = null!;

    public void Play(string text)
    {
        bossNameText.Value = MathUtil.RemoveNewLineCharacters(text);
        Play("start", null);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (currentFrame is >= NameFrame and < EndFrame) Play("end", null);
    }
}
