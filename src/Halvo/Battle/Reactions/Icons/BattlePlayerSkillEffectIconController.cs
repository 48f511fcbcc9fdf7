/*
 * Keeps a fighter's row of icons in step with the effects on him. UpdateIcons gathers the wanted
 * pictures in newSprites, hides icons no longer wanted, shows the missing ones and places the row.
 * RemoveInvalidIcons only hides what has expired since then; it leaves newSprites alone, so
 * isEmpty does not change with it. Icons are kept in the list after hiding and used again until
 * Dispose destroys them.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The row of small signs that tells what works on a fighter, one for each picture.</summary>
public sealed class BattlePlayerSkillEffectIconController : Component, IUiComponent, IDisposable
{
    /// <summary>A longer row stands in the middle.</summary>
    const int LongestAtEdge = 4;

    [Layout] BattleSkillEffectIcon iconTemplate = null!;

    readonly List<BattleSkillEffectIcon> icons = [];
    readonly List<Sprite> newSprites = [];

    public bool isEmpty => newSprites.Count == 0;

    /// <param name="isAlly">Some signs are kept from the other side.</param>
    public void UpdateIcons(IEnumerable<BattleCharacterSkillEffectData> skillEffectList, bool isAlly)
    {
        newSprites.Clear();
        foreach (var effect in skillEffectList)
        {
            // An effect without master data is hidden from nobody; only its expiry can keep it
            // out.
            if (effect.isExpirated == true || effect.effectTypeMaster is { } master && (master.iconIsHiddenForAll || !isAlly && master.iconIsHiddenForEnemy)) continue;
            // Effects with the same picture share one icon, and an effect without a picture gets
            // none.
            if (BattleSkillEffectIconAsset.Find(effect.type) is { } sprite && !newSprites.Contains(sprite)) newSprites.Add(sprite);
        }
        foreach (var icon in icons)
            if (IsShown(icon) && !newSprites.Contains(icon.sprite!)) icon.Hide();
        // An icon still on its way out counts neither as shown nor as hidden. If its picture is
        // wanted again at that moment, another icon is taken or made.
        foreach (var sprite in newSprites)
            if (!icons.Exists(icon => IsShown(icon) && icon.sprite == sprite)) (icons.FindLast(icon => icon.isHidden) ?? Make()).Show(sprite);
        PlaceRow();
    }

    /// <summary>Takes away the signs of what has run out.</summary>
    public void RemoveInvalidIcons(IEnumerable<BattleCharacterSkillEffectData> skillEffects)
    {
        if (icons.Count == 0) return;
        // Going through a List by index spares the enumerator object that foreach over the
        // interface would allocate.
        if (skillEffects is List<BattleCharacterSkillEffectData> list)
        {
            // Asked in every frame.
            for (var i = 0; i < list.Count; i++) RemoveInvalidIcon(list[i]);
            return;
        }
        foreach (var effect in skillEffects) RemoveInvalidIcon(effect);
    }

    public void Dispose()
    {
        foreach (var icon in icons)
        {
            icon.Dispose();
            if (!icon.IsGone()) icon.Object.Destroy();
        }
        icons.Clear();
        newSprites.Clear();
    }

    static bool IsShown(BattleSkillEffectIcon icon) => icon is { isHidden: false, isHiding: false };

    void RemoveInvalidIcon(BattleCharacterSkillEffectData effect)
    {
        if (effect.isExpirated != true || BattleSkillEffectIconAsset.Find(effect.type) is not { } sprite) return;
        // One icon at most is hidden, as UpdateIcons shows each picture only once. Asking again
        // for the same expired effect does no harm, because an icon that is hiding is passed over.
        foreach (var icon in icons)
        {
            if (!IsShown(icon) || icon.sprite != sprite) continue;
            icon.Hide();
            return;
        }
    }

    BattleSkillEffectIcon Make()
    {
        var icon = SceneObject.Instantiate(iconTemplate, Object);
        icons.Add(icon);
        return icon;
    }

    void PlaceRow()
    {
        // Four pictures hang at the edge, five at the middle. The wanted pictures are counted, not
        // the icons, so those still fading out don't shift the choice.
        var x = newSprites.Count > LongestAtEdge ? 0.5f : 0;
        Rect.Pivot = new Vector2(x, 1);
        Rect.AnchorMin = Rect.AnchorMax = new Vector2(x, 0.5f);
        // Changing the anchors doesn't settle the row at its new place; this slide to x 0 does,
        // beginning after 0.25 seconds.
        new Sequence().Wait(0.25).Append(Rect.MoveXTo(0, 0.5));
    }
}
