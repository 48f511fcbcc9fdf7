using System.Collections;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>A boss who has had enough.</summary>
public sealed class BattleBossBuchikireCutIn : AfterEffectsAnimation
{
    static readonly Color DefaultBackgroundColor = ColorUtil.MakeA1(0x5E3D63);

    [Layout] CanvasGroup rootCanvasGroup = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] Image layer2_boss_kire_text_png = null!;
    [Layout] Graphic layer9_boss_kire_cut_base_dummy_png = null!;

    /// <summary>To be stepped once a frame. It begins when the boss's picture is there.</summary>
    /// <param name="textSprite">Null keeps the words that were shown last.</param>
    public IEnumerator CoPlay(Sprite? textSprite, NpcData npc, int factionId, IBattlePauseState? pauseState)
    {
        if (textSprite != null)
        {
            layer2_boss_kire_text_png.Sprite = textSprite;
            layer2_boss_kire_text_png.SetNativeSize();
        }
        rootCanvasGroup.Alpha = 0;
        var load = characterImage.Setup(npc);
        while (!load.IsCompleted) yield return null;
        if (load.Success) characterImage.SetFaceType(Npc.FacialExpressionType.Mad, CharacterImageBase.EyeType.Open, CharacterImageBase.MouthType.Open);
        layer9_boss_kire_cut_base_dummy_png.Color = factionId > 0 ? FactionData.GetColor(factionId) : DefaultBackgroundColor;
        updateEnabled = false;
        Play();
        rootCanvasGroup.Alpha = 1;
        while (isPlaying)
        {
            UpdatePerFrame(pauseState?.IsUserPaused() == true ? 0 : Time.Delta);
            yield return null;
        }
    }
}
