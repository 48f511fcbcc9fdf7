using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>At the first visit the stage is explained, one part after the other.</summary>
public sealed class StatusLesson : BaseScript
{
    const float AboveButton = 180, BesideButton = -50;

    /// <summary>In the order of the explanation.</summary>
    [Layout] List<UiRect> areas = [];

    [Inject] TutorialManager guide = null!;

    public void Begin()
    {
        if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Equip)) Explain(0);
    }

    void Explain(int part)
    {
        if (this.IsGone()) return;
        // The last one is a button at the bottom, where guide and balloon usually are.
        var isButton = part == areas.Count - 1;
        Action say = () =>
        {
            if (isButton) guide.character.RaiseBalloon(AboveButton);
            guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas($"first_time_equip_{part + 1}"), null, () =>
            {
                if (part < areas.Count) Explain(part + 1);
            }, offset: isButton ? new(BesideButton, 0) : null, scale: new Vector2(0.7f));
        };
        if (part >= areas.Count) guide.SpotlightHide(say);
        else guide.SpotlightShow(TutorialManager.TagName.TutorialCharacter, areas[part], say);
    }
}
