using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A whole side strikes at once: up to three faces and a word. It begins when all faces are there.</summary>
public sealed class BattleBurstCutIn : AfterEffectsAnimation
{
    const int MaximumCount = 3;

    [Layout] CharacterImageBase characterImageBlue = null!;
    [Layout] CharacterImageBase characterImageYellow = null!;
    [Layout] CharacterImageBase characterImageRed = null!;
    [Layout] UiRect layer4_CB_text_png = null!;

    [Layout] Graphic layer13_override = null!;
    [Layout] Graphic layer16_override = null!;
    [Layout] Graphic layer19_override = null!;

    /// <summary>What holds the faces, in the order blue, yellow, red.</summary>
    [Layout] SceneObject[] panels = [];

    bool _isAlly;
    int _toBeLoadedCount;

    /// <summary>Faces that were asked for by an earlier one do not start a later one.</summary>
    int _playCount;

    public void Play(IEnumerable<BattleCoreCharacter?> characters, bool isAlly, Action? onActuallyStart, Action? onEnd)
    {
        Play("end", null);
        updateEnabled = false;
        _isAlly = isAlly;
        var play = ++_playCount;
        CharacterImageBase[] images = [characterImageBlue, characterImageYellow, characterImageRed];
        Graphic[] flashes = [layer16_override, layer13_override, layer19_override];
        for (var i = 0; i < panels.Length; i++) panels[i].Active = flashes[i].Enabled = false;
        var shown = Choose(characters.OfType<BattleCoreCharacter>()).ToList();
        _toBeLoadedCount = shown.Count;
        if (shown.Count == 0)
        {
            onActuallyStart?.Invoke();
            onEnd?.Invoke();
            return;
        }
        foreach (var (image, npc) in shown)
        {
            var place = Array.IndexOf(images, image);
            panels[place].Active = flashes[place].Enabled = true;
            image.Setup(npc).OnCompleted(load =>
            {
                if (play != _playCount || this.IsGone()) return;
                if (load.Success)
                {
                    image.SetFaceType(Npc.FacialExpressionType.Angry, CharacterImageBase.EyeType.Open, CharacterImageBase.MouthType.Open);
                    image.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
                }
                if (--_toBeLoadedCount > 0) return;
                onActuallyStart?.Invoke();
                Play("start", onEnd);
                BaseScene.PlaySe("se_battle_cb_on");
            });
        }
    }

    /// <summary>Opponents come from the other side, but their words can be read.</summary>
    protected override void OnPostUpdatePerFrame(float deltaTime)
    {
        Turn(Rect);
        Turn(layer4_CB_text_png);

        void Turn(UiRect rect)
        {
            var scale = rect.LocalScale;
            rect.LocalScale = new Vector3(_isAlly ? Math.Abs(scale.X) : -Math.Abs(scale.X), scale.Y, scale.Z);
        }
    }

    /// <summary>The own people by their colours, opponents by their order.</summary>
    IEnumerable<(CharacterImageBase Image, NpcData Npc)> Choose(IEnumerable<BattleCoreCharacter> characters)
    {
        CharacterImageBase[] inOrder = [characterImageYellow, characterImageRed, characterImageBlue];
        var count = 0;
        foreach (var character in characters)
        {
            if (count == MaximumCount || character.npc is not { } npc) continue;
            var image = !_isAlly ? inOrder[count] : character.themeColor switch
            {
                BattleCoreCharacter.ThemeColor.AllyRed => characterImageRed,
                BattleCoreCharacter.ThemeColor.AllyBlue => characterImageBlue,
                BattleCoreCharacter.ThemeColor.SelfYellow => characterImageYellow,
                _ => null,
            };
            if (image == null) continue;
            count++;
            yield return (image, npc);
        }
    }
}
