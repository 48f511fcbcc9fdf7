using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Sirens, a glimpse of somebody, and his name. A tap cuts it short once the name has been read.</summary>
public sealed class BattleBossAppearMessage : AfterEffectsAnimation, IPointerClick
{
    const int NameFrame = 98, EndFrame = 155;

    [Layout, DummyText] Text bossNameText = null!;
    [Layout] CharacterImage boss = null!;
    [Layout] CharacterImage glimpse1 = null!;
    [Layout] CharacterImage glimpse2 = null!;

    public void Play(string text, int npcId)
    {
        bossNameText.Value = MathUtil.RemoveNewLineCharacters(text);
        foreach (var image in (CharacterImage[])[boss, glimpse1, glimpse2])
            image.SetupByNpcId(npcId).OnCompleted(load =>
            {
                if (!load.Success || image.IsGone()) return;
                if (image != boss) image.color = HouseColours.Ink;
                else image.SetFaceType(Npc.FacialExpressionType.Mad, CharacterImageBase.EyeType.Open, CharacterImageBase.MouthType.Open);
            });
        Play("start", null);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (currentFrame is >= NameFrame and < EndFrame) Play("end", null);
    }
}
