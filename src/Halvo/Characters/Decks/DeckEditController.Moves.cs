using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Cards on their way between list and deck.</summary>
public sealed partial class DeckEditController
{
    const float SecondsPerUnit = 0.05f;
    const float CarriedScale = 1.12f;
    const float MostTurn = 8;
    const double LandingSeconds = 0.2;

    static readonly Color grey = new(0.5f, 0.5f, 0.5f);
    static readonly Vector2 fingerOffset = new(0, 18);

    readonly List<PointerHit> hits = [];
    DeckEditSkillCardListItem? draggingCard;

    public bool isDragging => draggingCard is { Object.Active: true };

    /// <summary>The nearest card of a kind under the pointer.</summary>
    public T? FindHit<T>(Pointer pointer, Func<T, bool> isWanted) where T : DeckEditSkillCardBase
    {
        Pointers.RaycastAll(pointer.Position, hits);
        return hits.Select(hit => (Card: hit.Object.GetAbove<T>(), hit.Position)).Where(hit => hit.Card != null && isWanted(hit.Card))
            .OrderBy(static hit => Vector3.DistanceSquared(hit.Card!.Placement.Position, hit.Position)).ThenBy(static hit => hit.Card!.id).FirstOrDefault().Card;
    }

    public bool IsOver(DeckEditBackground area, Pointer pointer)
    {
        Pointers.RaycastAll(pointer.Position, hits);
        foreach (var hit in hits)
            if (hit.Object.GetAbove<DeckEditBackground>() is { } found) return found == area;
        return false;
    }

    /// <summary>Takes a card between the fingers. What cannot take it gets dark.</summary>
    public void Lift(DeckEditSkillCardBase source, bool isUp)
    {
        draggingCard ??= SceneObject.Instantiate(draggingTemplate, dragRoot.Object);
        draggingCard.Object.Active = true;
        draggingCard.restScale = draggingCard.cardScale = CarriedScale;
        draggingCard.UpdateData(0, new SkillCardListItemParam(source.param!, dummyRoot));
        draggingCard.HideUI(immediate: true);
        draggingCard.ShowLifted();
        draggingCard.ShowArrow(isUp);
        draggingCard.PlayBounce();
        source.isUse = true;
        PauseShowing(isPaused: true);
        portrait.SetMood(Npc.FacialExpressionType.Amazed);
        SetColor(source.skillMasterData!.isCharacterSkill);
    }

    public void UpdateDraggingObjectPosition(Pointer pointer)
    {
        if (draggingCard == null || !dragRoot.ScreenToLocal(pointer.Position, pointer.PressCamera, out var place)) return;
        draggingCard.Rect.AnchoredPosition = place + fingerOffset;
        draggingCard.Placement.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Math.Clamp(pointer.Movement.X, -MostTurn, MostTurn) * MathF.PI / 180);
        if (draggingCard.isArrowUp ? place.Y < 30 : place.Y > -100) draggingCard.ShowArrow(draggingCard.isArrowUp);
        else draggingCard.HideArrow();
    }

    public void PutBack(DeckEditSkillCardBase source)
    {
        source.isUse = false;
        DeleteDraggingCard();
        PauseShowing(isPaused: false);
    }

    /// <param name="listItem">The card that comes.</param>
    /// <param name="slot">Null for the first free place. A character's own card always goes to the first one.</param>
    /// <param name="touched">Taken if no place is free: whoever is quick doesn't rest on it.</param>
    public bool ListItemToDeckSlot(DeckEditSkillCardListItem listItem, DeckEditSkillCardSlot? slot, DeckEditSkillCardSlot? touched = null)
    {
        if (isBusy || listItem.param is not { } arriving || draggingCard == null) return false;
        var target = arriving.skillMasterData!.isCharacterSkill ? slots[0] : slot ?? slots.Skip(1).FirstOrDefault(static free => free.param == null) ?? touched ?? (IsLesson ? slots[1] : null);
        if (target == null) return false;
        (isBusy, isDirty) = (true, true);
        var leaving = target.id;
        draggingCard.HideArrow();
        draggingCard.Placement.LocalRotation = Quaternion.Identity;
        var end = target.animationTargetTransform.Position;
        var seconds = Vector3.Distance(draggingCard.Placement.Position, end) * SecondsPerUnit;
        new Sequence().Append(draggingCard.Placement.MoveWorldTo(end, seconds)).Join(draggingCard.CardScaleTo(target.restScale, seconds)).Shielded().OnEnd(() =>
        {
            if (this.IsGone()) return;
            SetUse(leaving, false);
            SetUse(arriving.skillId, true);
            Put(target, arriving);
            target.SetSkillValue();
            target.HideUI(immediate: true);
            SoundData.Play(SoundData.SkillGearItemSe.DeckCardOn);
            UpdateDeck(isRotateDeck: false, () =>
            {
                Disappear(leaving);
                target.SetCardAnimationSequence(LandingSeconds).Shielded().OnComplete(ContinueTutorial);
            });
        });
        return true;
    }

    /// <summary>Takes a card out of the deck, or changes it for one of the list.</summary>
    public bool DeckSlotToListItem(DeckEditSkillCardSlot slot, DeckEditSkillCardListItem? item)
    {
        if (isBusy) return false;
        SoundData.Play(SoundData.SkillGearItemSe.DeckCardOff);
        var leaving = slot.id;
        var arriving = item?.id == leaving ? null : item?.param;
        isDirty = true;
        SetUse(leaving, false);
        Put(slot, arriving);
        slot.SetSkillValue();
        if (arriving != null) SetUse(arriving.skillId, true);
        DeleteDraggingCard();
        UpdateDeck(isRotateDeck: false, () => Disappear(leaving));
        return true;
    }

    /// <summary>Shows where a card has gone that left the deck.</summary>
    void Disappear(int skillId)
    {
        if (skillId < 1) return;
        if (ListCards.FirstOrDefault(card => card.id == skillId) is { } shown) shown.SetCardAnimationSequence(LandingSeconds);
        else if (cards.Find(card => card.skillId == skillId) is { } entry && !toggleTabFilter.Filter([entry]).Any()) toggleTabFilter.FlashCommonTab();
    }

    void SetColor(bool isCharacterCard)
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd)) return;
        foreach (var slot in slots) slot.Tint(slot.isCharacterSlot == isCharacterCard && !slot.isUse ? Color.White : grey);
        foreach (var card in ListCards)
            if (card.skillMasterData is { } skill) card.Tint(skill.isCharacterSkill == isCharacterCard && !card.isUse ? Color.White : grey);
    }

    void ResetColor()
    {
        foreach (var slot in slots) slot.Tint(slot.isUse ? grey : Color.White);
        foreach (var card in ListCards) card.Tint(card.isUse ? grey : Color.White);
    }

    void DeleteDraggingCard()
    {
        if (draggingCard is not { Object.Active: true }) return;
        draggingCard.Object.Active = false;
        ResetColor();
        if (!isBusy) ShowDeckValues();
    }
}
