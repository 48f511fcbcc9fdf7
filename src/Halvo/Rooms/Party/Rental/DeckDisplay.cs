using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What somebody carries: his own card first, then the others.</summary>
public sealed class DeckDisplay : BaseScript, IUiComponent
{
    [Layout] CharacterImage character = null!;
    [Layout] Text deckName = null!;
    [Layout] BattleLoadingCard charaSkill = null!;
    [Layout] BattleLoadingCard[] skills = [];

    public ArenaRentalCharacterInfoData? displayedDeckChara { get; private set; }

    public void Show(ArenaRentalCharacterInfoData rentalChara)
    {
        displayedDeckChara = rentalChara;
        Object.Active = true;
        character.Setup(rentalChara.character.characterMaster!);
        deckName.Value = rentalChara.skillCardsName;
        var own = rentalChara.skillCards.Find(static card => card.skillMasterData?.usableType == Skill.UsableType.Character);
        charaSkill.Setup(rentalChara.character, own);
        var others = rentalChara.skillCards.Where(card => card != own).ToList();
        for (var i = 0; i < skills.Length; i++) skills[i].Setup(rentalChara.character, i < others.Count ? others[i] : null);
    }

    public void Hide()
    {
        displayedDeckChara = null;
        Object.Active = false;
    }
}
