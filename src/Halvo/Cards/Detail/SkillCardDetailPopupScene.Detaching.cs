using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed partial class SkillCardDetailPopupScene
{
    [Layout]
    public void OnClickDetachCard()
    {
        if (_param.skillCardData is not { equippedCharacterId: > 0 } card || MyUserData.Instance!.GetCharacterFromId(card.equippedCharacterId) is not { } character) return;
        motion.Enable(ShieldObject.Type.Clear);
        _detailPopupEffect.Close().OnEnd(motion.Dispose);
        var isOk = false;
        generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("カード装備解除")
            .SetMessage($"このカードを{character.characterMaster?.npc?.name}のデッキから外します。\nよろしいですか？")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => isOk = true)
            .OnClose(() =>
            {
                if (isClosed) return;
                if (isOk) Detach(card, character);
                else OpenDetailPage();
            })
            .Open();
    }

    void Detach(SkillCardData card, CharacterLargeData character)
    {
        motion.Enable(ShieldObject.Type.Clear);
        var rest = MyUserData.Instance!.skillCards.Where(owned => owned.equippedCharacterId == character.id && owned.id != card.id).ToList();
        // The first place of a deck is for the character's own card.
        List<SkillCardData?> deck = [rest.Find(static owned => owned.skillMasterData?.isCharacterSkill == true), .. rest.Where(static owned => owned.skillMasterData?.isCharacterSkill != true)];
        CharacterService.SaveDeck(character.id, deck).OnCompleted(call =>
        {
            if (isClosed) return;
            motion.Dispose();
            if (!call.Success)
            {
                OpenDetailPage();
                return;
            }
            if (sceneManager.GetScene<CharaTopScene>() is { } list) list.UpdateList(character, list.currentMode);
            sceneManager.GetActiveScene<CharaSkillDeckEditScene>()?.OnDetachCard(card);
            sceneManager.GetActiveScene<UsualItemListScene>()?.OnUpdateUserInfo();
            Close();
        });
    }
}
