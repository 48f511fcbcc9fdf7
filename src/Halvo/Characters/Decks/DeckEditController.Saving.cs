using System;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>How a deck is kept, and how the player leaves.</summary>
public sealed partial class DeckEditController
{
    public Operation SaveDeck() => SaveDeck(isReload: true);

    /// <param name="isReload">Shows what the server has made of it.</param>
    public Operation SaveDeck(bool isReload) => CharacterService.SaveDeck(characterId, slots.ConvertAll(static slot => slot.cardData)).OnCompleted(save =>
    {
        if (!save.Success)
        {
            Debug.LogWarning("デッキの保存に失敗しました");
            return;
        }
        isDirty = false;
        if (!TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd)) TutorialUtil.Clear(TutorialUtil.DeckEditEnd);
        if (this.IsGone() || character == null) return;
        if (isReload) ReloadCards();
        else TakeNewRecords();
    });

    public void OnClickBackButton()
    {
        if (isDragging || isBusy) return;
        if (isLedHome) generalHeader.GoHome();
        else AskBeforeLeaving(() => Save(BackToCharaTopScene));
    }

    /// <summary>The rule of the list counts what lies on the table, so the deck is saved before.</summary>
    public void AskBeforeHome(Action leave)
    {
        if (!isDragging && !isBusy) AskBeforeLeaving(() => Save(() => CharaTopScene.AskBeforeLeaving(() =>
        {
            generalHeader.RemoveOnClickHeaderBackButton();
            leave();
        })));
    }

    void AskBeforeLeaving(Action leave)
    {
        if (slots.TrueForAll(static slot => slot.param != null)) leave();
        else
        {
            PopupUtil.ShowConfirm("デッキ編集", "スキルカードが不足しているため、\nこのキャラをバトルで使用できません。", isOk =>
            {
                if (isOk) leave();
            });
        }
    }

    /// <summary>Whatever could not be saved stays on the table.</summary>
    void Save(Action onSaved)
    {
        var held = new ShieldObject(ShieldObject.Type.Clear);
        (isDirty ? SaveDeck(isReload: false) : Operation.Completed).OnCompleted(save =>
        {
            held.Dispose();
            if (save.Success && !this.IsGone()) onSaved();
        });
    }

    /// <summary>The title may come before the list.</summary>
    void BackToCharaTopScene() => new Sequence().Append(content.FadeTo(0, CharaTopScene.animationDuration)).Shielded().OnEnd(() => Host?.OnCloseChildScene(() =>
    {
        generalHeader.RemoveOnClickHeaderBackButton();
        sceneManager.RemoveScene<CharaSkillDeckEditScene>();
    }, CharaTopList.Mode.Skill).Shielded());

    /// <summary>Every answer brings new records of the same cards.</summary>
    void TakeNewRecords()
    {
        var owned = MyUserData.Instance!.skillCards.ToDictionary(static card => card.id);
        foreach (var entry in cards.Concat(slots.Select(static slot => slot.param).OfType<SkillCardListItemParam>()))
            if (owned.TryGetValue(entry.id, out var record)) entry.cardData = record;
    }
}
