/*
 * Plays single effects on a small stage, chosen from a list, typed into the field or stepped
 * through with the particle button. Prepare reports ready once the stage is created, and
 * StartScene then collects the names and arranges the stage. All three ways end in Play, which
 * keeps the current name in the field.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Every effect by its name, alone on the board. Names that no skill uses can be typed.</summary>
public sealed class DebugEffectScene : DeveloperScene
{
    static readonly DebugSkillDeformationData places = new(new IntVector2(1, 1), new IntVector2(3, 1));

    [Layout] DebugSkillStage stage = null!;
    [Layout] SceneObject effectParent = null!;
    [Layout] HalvoInputField field = null!;
    [Layout] DebugMotionItemList names = null!;

    List<string> _names = [];

    protected override void Prepare(Action onReady) => stage.Create(effectParent.Rect).OnCompleted(_ => onReady());

    public override void StartScene()
    {
        base.StartScene();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
        // Several effects can share a name, so each name is listed once, in ordinal order.
        _names = [.. MasterData.skillmotioneffects.Select(static row => row.skillEffectData.name).Distinct().Order(StringComparer.Ordinal)];
        names.Setup(_names, Play);
        stage.Arrange(places);
    }

    [Layout] void OnClick() => Play(field.Text);

    /// <summary>The next one made of particles.</summary>
    [Layout]
    void OnClickPaticle()
    {
        var particles = _names.FindAll(static name => BattleEffectController.GetEffectType(name) == BattleEffectController.Type.Particle);
        // A name that is not in the list has index -1 and so leads to the first one. After the
        // last of three, (2 + 1) % 3 leads back to 0.
        if (particles.Count > 0) Play(particles[(particles.IndexOf(field.Text) + 1) % particles.Count]);
    }

    void Play(string name)
    {
        if (name == "") return;
        field.Text = name;
        // As a skill would show it, if one does.
        var known = MasterData.skillmotioneffects.FirstOrDefault(row => row.skillEffectData.name == name)?.skillEffectData;
        // A name that no record has is played with data that hold just the name.
        stage.PlayEffect(known ?? new BattleSkillEffectData(new BattleSkillEffectDataInternal { name = name }), places);
    }
}
