/*
 * Fills the icon places of a card face from the skill's display entries, in their sorted order.
 * Places left over stay hidden.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The small marks on a card's face that tell what the skill does besides its value.</summary>
public sealed class SkillCardEffectIcons : Component, IUiComponent
{
    [Layout] SceneObject[] roots = [];
    [Layout] Image[] images = [];

    public void Show(SkillData skill)
    {
        foreach (var root in roots) root.Active = false;
        var place = 0;
        foreach (var entry in skill.GetSkillEffectMasterData(1).sortedDisplayData)
        {
            // The shorter array sets the limit: with 3 roots and 2 images, a third icon is
            // dropped.
            if (place >= Math.Min(roots.Length, images.Length)) return;
            if (entry.labelMaster is not { skillIconType: not Skill.IconType.None } label) continue;
            images[place].ReplaceSprite(BattleSkillEffectIconAsset.Find(label.skillIconType));
            // The place moves on here alone, so entries without an icon leave no gap.
            roots[place++].Active = true;
        }
    }

    public void SetColor(Color color)
    {
        foreach (var image in images) image.RendererColor = color;
    }
}
