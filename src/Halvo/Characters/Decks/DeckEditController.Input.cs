using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Fingers on the table. One of them carries; while it does, no button takes a tap.</summary>
public sealed partial class DeckEditController
{
    const double TapSeconds = 0.5;
    const float PressedScale = 0.9f;

    [Inject] ButtonManager buttonManager = null!;
    int? dragPointer;
    double pressTime;
    DeckEditSkillCardBase? pressed;

    public void OnPointerDown(Pointer pointer)
    {
        if (buttonManager.isSuspend) return;
        pressTime = Time.UnscaledNow;
        scrollRect.PointerDown(pointer);
        Press(FindHit<DeckEditSkillCardBase>(pointer, static card => card.param != null));
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (buttonManager.isSuspend) return;
        scrollRect.PointerUp(pointer);
        Press(null);
    }

    public void OnBeginDrag(Pointer pointer)
    {
        if (buttonManager.isSuspend) return;
        dragPointer = pointer.Id;
        buttonManager.Suspend();
        scrollRect.BeginDrag(pointer);
        Press(null);
    }

    public void OnDrag(Pointer pointer)
    {
        if (pointer.Id == dragPointer) scrollRect.Drag(pointer);
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (pointer.Id != dragPointer) return;
        dragPointer = null;
        buttonManager.Resume();
        scrollRect.EndDrag(pointer);
    }

    /// <summary>A short tap explains a card.</summary>
    public void OnPointerClick(Pointer pointer)
    {
        if (buttonManager.isSuspend || !TutorialUtil.GetIsAllBattleCleared() || Time.UnscaledNow - pressTime > TapSeconds || isDragging || isBusy) return;
        if (FindHit<DeckEditSkillCardBase>(pointer, static card => card.param != null)?.cardData is { } card) OpenDetailPopup(card);
    }

    /// <summary>The page changes the player's records, so the deck is saved before.</summary>
    public void OpenDetailPopup(SkillCardData card)
    {
        if (card.id <= 0) return;
        if (!isDirty)
        {
            Open();
            return;
        }
        var held = new ShieldObject(ShieldObject.Type.Clear);
        SaveDeck(isReload: false).OnCompleted(save =>
        {
            held.Dispose();
            if (save.Success) Open();
            else PopupUtil.ShowAlert("デッキ", "データの保存に失敗しました");
        });

        void Open() => SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param
        {
            skillCardData = MyUserData.Instance!.skillCards.Find(owned => owned.id == card.id) ?? card,
            character = character,
            onChange = () =>
            {
                if (MyUserData.Instance!.skillCards.Find(owned => owned.id == card.id) is { } changed) OnChangedCardData(changed);
            },
        });
    }

    void Press(DeckEditSkillCardBase? card)
    {
        pressed?.ResetScale();
        pressed = card;
        card?.SetCardScale(card.restScale * PressedScale);
    }

    /// <summary>A drag that the end of the screen cuts off leaves nothing behind.</summary>
    void ForgetDrag()
    {
        if (dragPointer != null) buttonManager.Resume();
        dragPointer = null;
        pressed = null;
        scrollRect.Forget();
        EndShowing();
        if (draggingCard != null) draggingCard.Object.Active = false;
    }
}
