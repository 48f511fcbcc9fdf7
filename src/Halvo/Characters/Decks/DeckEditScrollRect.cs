using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// The pages of the list, and the surface on which cards are carried. The first movement of a finger decides: sideways turns pages,
/// but whoever moves towards the other half of the table, or has held a card first, takes it along. So does resting on a card.
/// </summary>
public sealed class DeckEditScrollRect : HorizontalPagerScrollRect, IPointerDown, IPointerUp, IPointerClick
{
    const float SidewaysShare = 0.75f;

    /// <summary>So much of a sideways movement leads to the other half of the table: no swipe is as crooked.</summary>
    const float CarriedShare = 0.2f;

    /// <summary>Longer than a finger lies there before it swipes.</summary>
    const float GripSeconds = 0.3f;

    const float FlickWay = 3;
    const float KeepSeconds = 0.2f;
    const float HoldSeconds = 1;
    const float Raised = 1.3f;

    [Layout] DeckEditBackground listArea = null!;
    [Layout] DeckEditBackground deckArea = null!;
    [Layout] DeckEditController controller = null!;

    DragMode mode;
    DeckEditSkillCardListItem? dragCard;
    DeckEditSkillCardSlot? dragSlot;
    DeckEditSkillCardBase? hovered;
    float keepTime;
    float holdTime;
    int pressedId;
    Pointer? press;

    enum DragMode
    {
        None = 0,
        ScrollRect = 1,
        ListToDeck = 2,
        DeckToList = 3,
    }

    public void OnPointerDown(Pointer pointer) => controller.OnPointerDown(pointer);

    public void OnPointerUp(Pointer pointer) => controller.OnPointerUp(pointer);

    public void OnPointerClick(Pointer pointer) => controller.OnPointerClick(pointer);

    public override void OnBeginDrag(Pointer pointer) => controller.OnBeginDrag(pointer);

    public override void OnDrag(Pointer pointer) => controller.OnDrag(pointer);

    public override void OnEndDrag(Pointer pointer) => controller.OnEndDrag(pointer);

    public void PointerDown(Pointer pointer)
    {
        if (controller.isBusy || controller.isDragging) return;
        (mode, holdTime, press) = (DragMode.None, 0, pointer.Copy());
        dragCard = controller.FindHit<DeckEditSkillCardListItem>(pointer, static card => card.param != null);
        dragSlot = controller.FindHit<DeckEditSkillCardSlot>(pointer, static _ => true);
        pressedId = dragCard?.id ?? 0;
    }

    public void PointerUp(Pointer pointer) => EndDrag(pointer);

    public void BeginDrag(Pointer pointer) => base.OnBeginDrag(pointer);

    public void Drag(Pointer pointer)
    {
        if (mode == DragMode.None && !controller.isBusy) Decide(pointer.Position - pointer.PressPosition);
        else if (mode == DragMode.ScrollRect && dragCard is { isUse: false } && dragCard.id == pressedId && !controller.isBusy && controller.IsOver(deckArea, pointer))
        {
            // The way was flat, but it has led to the deck.
            base.OnEndDrag(pointer);
            mode = DragMode.ListToDeck;
        }
        switch (mode)
        {
            case DragMode.ScrollRect: base.OnDrag(pointer); break;
            case DragMode.ListToDeck:
            case DragMode.DeckToList:
                Carry(pointer);
                break;
        }
    }

    public void EndDrag(Pointer pointer)
    {
        var ended = mode;
        mode = DragMode.None;
        var target = keepTime > KeepSeconds ? hovered : null;
        if (ended == DragMode.ListToDeck && dragCard is { } card) DropIntoDeck(card, target as DeckEditSkillCardSlot, pointer);
        else if (ended == DragMode.DeckToList && dragSlot is { } slot) DropIntoList(slot, target as DeckEditSkillCardListItem, pointer);
        Hover(null);
        (dragCard, dragSlot, press) = (null, null, null);
        if (ended == DragMode.ScrollRect) base.OnEndDrag(pointer);
    }

    /// <summary>The screen goes: nothing is dropped any more.</summary>
    public void Forget() => (mode, dragCard, dragSlot, hovered, press) = (DragMode.None, null, null, null, null);

    protected override void UpdatePerFrame()
    {
        base.UpdatePerFrame();
        if (hovered != null && mode is DragMode.ListToDeck or DragMode.DeckToList) Keep();
        else if (mode == DragMode.None && press != null && !controller.isDragging) Hold(press);
    }

    protected override void OnStartSlideItem()
    {
        base.OnStartSlideItem();
        foreach (var card in controller.ListCards) card.HideUI(immediate: false);
    }

    protected override void OnEndSlideItem()
    {
        base.OnEndSlideItem();
        foreach (var card in controller.ListCards) card.ShowUI();
    }

    void Decide(Vector2 way)
    {
        var isTutorial = !TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd);
        var isCard = dragCard is { isUse: false };
        var isTaken = (isCard || dragSlot is { param: not null, isUse: false }) && (holdTime > GripSeconds || (isCard ? way.Y : -way.Y) > CarriedShare * way.Length());
        if (!isTutorial && !isTaken && System.MathF.Abs(way.X) >= SidewaysShare * way.Length()) mode = DragMode.ScrollRect;
        else if (isCard) mode = DragMode.ListToDeck;
        else if (!isTutorial && dragSlot is { param: not null, isUse: false }) mode = DragMode.DeckToList;
    }

    void Hold(Pointer held)
    {
        var isCard = dragCard is { isUse: false };
        if (!isCard && (dragSlot is not { param: not null, isUse: false } || !TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd))) return;
        holdTime += Time.Delta;
        if (holdTime <= HoldSeconds) return;
        holdTime = 0;
        mode = isCard ? DragMode.ListToDeck : DragMode.DeckToList;
        Carry(held);
    }

    void Carry(Pointer pointer)
    {
        DeckEditSkillCardBase source = mode == DragMode.ListToDeck ? dragCard! : dragSlot!;
        if (!controller.isDragging) controller.Lift(source, isUp: mode == DragMode.ListToDeck);
        controller.UpdateDraggingObjectPosition(pointer);
        var isCharacterCard = source.skillMasterData?.isCharacterSkill == true;
        Hover(mode == DragMode.ListToDeck
            ? controller.FindHit<DeckEditSkillCardSlot>(pointer, slot => slot.isCharacterSlot == isCharacterCard)
            : controller.FindHit<DeckEditSkillCardListItem>(pointer, card => card.param != null && (!card.isUse || card.id == source.id) && card.skillMasterData?.isCharacterSkill == isCharacterCard));
    }

    void Hover(DeckEditSkillCardBase? card)
    {
        if (card == hovered) return;
        if (hovered != null)
        {
            hovered.StopSelectedFlash();
            hovered.ResetScale();
        }
        (hovered, keepTime) = (card, 0);
    }

    void Keep()
    {
        var before = keepTime;
        keepTime += Time.Delta;
        if (before > KeepSeconds || keepTime <= KeepSeconds) return;
        if (hovered!.param != null) hovered.SetCardScale(hovered.restScale * Raised);
        hovered.PlaySelectedFlash();
    }

    void DropIntoDeck(DeckEditSkillCardListItem card, DeckEditSkillCardSlot? slot, Pointer pointer)
    {
        var isAccepted = slot != null || pointer.Movement.Y > FlickWay || controller.IsOver(deckArea, pointer);
        if (!isAccepted || !controller.ListItemToDeckSlot(card, slot, hovered as DeckEditSkillCardSlot)) controller.PutBack(card);
    }

    void DropIntoList(DeckEditSkillCardSlot slot, DeckEditSkillCardListItem? card, Pointer pointer)
    {
        var isAccepted = card != null || pointer.Movement.Y < -FlickWay || controller.IsOver(listArea, pointer);
        if (!isAccepted || !controller.DeckSlotToListItem(slot, card)) controller.PutBack(slot);
    }
}
