/*
 * Walks through the detail popup of a skill card three times: with an owned card that could be
 * enhanced, with one that lacks coins and souls for its next level, and with a skill given without
 * any card. Between the first two the enhancement is played as a scene of its own, with made-up
 * cards before and after. The player's data is set up by hand and changed in place between the
 * visits, so the order of the steps matters. Press finds the popup's buttons by their text.
 */
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Lists;

/// <summary>A card with its page, the question before an enhancement, the enhancement itself, and a skill that nobody owns.</summary>
public sealed class CardDetailStop : PlayerStop
{
    public override string Name => "carddetail";

    protected override void Show(Visitor visitor)
    {
        var skill = MasterData.skills.First(skill => skill.rarity == 4 && !skill.isCharacterSkill);
        // The values grow with the level: level 1 has 120 over a base of 116, level 2 has 140 over
        // 132. The level also serves as the id of the character that wears the card, so the card
        // of level 1 belongs to the character with id 1 below.
        SkillCardData Card(int level) => new() { id = 1, skillId = skill.id, skillLevel = level, totalGotCount = 40, skillValueType = Skill.ValueType.Power, skillValue = 100 + level * 20, skillValueBase = 100 + level * 16, equippedCharacterId = level };
        var master = MasterData.charactermasters.First();
        Player.characters = [new CharacterLargeData { id = 1, characterMasterId = master.id }];
        // Souls at even places get 20 and those at odd places 920, so that small and large amounts
        // both occur.
        Player.userSouls = [.. MasterData.souls.Select((soul, i) => new UserSoulData { soulId = soul.id, havingAmount = i % 2 * 900 + 20 })];
        Player.skillCards = [Card(1)];
        var scenes = Managers.Get<SceneManager>();
        visitor.Wait(0.1f);
        SkillCardDetailPopupScene.Open(scenes, new SkillCardDetailPopupScene.Param { skillCardData = Player.skillCards[0], character = Player.characters[0] });
        var popup = visitor.Await<SkillCardDetailPopupScene>();
        visitor.Wait(1.5f);
        visitor.Picture("card");
        Press(visitor, popup, "強化");
        visitor.Wait(1);
        visitor.Picture("question");
        // This leaves only the question; the popup itself stays open beneath the enhancement until
        // it is closed further down.
        Press(visitor, popup, "やめる");
        visitor.Wait(0.6f);

        var sprites = MasterData.souls.Take(2).Select(soul => soul.productData).ToList();
        var pictures = new SceneObject("Pictures");
        var thumbnails = sprites.ConvertAll(product => { var made = ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, pictures); made.SetData(product); return made; });
        // The enhancement takes its sprites from these thumbnails, and the code counts on each
        // having one, so the images must be loaded first.
        visitor.WaitUntil(() => thumbnails.TrueForAll(made => made.isImageLoaded), "the pictures of the souls");
        // Started directly with the card at levels 1 and 2 and not through the button of the
        // popup. The materials are the two souls, followed by a card.
        SkillCardEnhanceAnimationScene.Play(Card(1), Card(2), [.. thumbnails.Select(made => new SkillCardEnhanceAnimationMaterial.Param(made.GetItemSprite()!)), new SkillCardEnhanceAnimationMaterial.Param(Card(1))], isLevelMax: false, null, null);
        visitor.Await<SkillCardEnhanceAnimationScene>();
        for (var i = 1; i <= 6; i++)
        {
            visitor.Wait(0.4f);
            visitor.Picture($"enhance-{i}");
        }
        visitor.Wait(1);
        popup.Close();
        visitor.Wait(1);

        // A card in the right hands, short of everything for its next level.
        var bonus = MasterData.skillcharacterbonusmasters.First(row => SkillData.Get(row.skillId) is { isCharacterSkill: false });
        // Among the levels for this rarity and class, the one that asks for the most kinds of
        // souls; a level without a list counts as 0, and the first wins a tie.
        var most = MasterData.skilllevelmasters.Where(row => row.rarity == SkillData.Get(bonus.skillId)!.rarity && row.classType == SkillData.Get(bonus.skillId)!.classType).MaxBy(row => row.requiredSoulToNextLevelInfo?.Count ?? 0)!;
        // The character keeps id 1, which the new card names as its wearer, but becomes the one
        // for whom the skill has a bonus.
        Player.characters[0].characterMasterId = bonus.characterMasterId;
        Player.user.coin = 10;
        Player.userSouls.Clear();
        SkillCardDetailPopupScene.Open(scenes, new SkillCardDetailPopupScene.Param
        {
            skillCardData = new SkillCardData { id = 2, skillId = bonus.skillId, skillLevel = most.level, totalGotCount = 5, skillValueType = Skill.ValueType.Power, skillValue = 150, skillValueBase = 120, equippedCharacterId = 1, effectedSkillEffectForDisplay = new() { skillEffectLabelMasterId = SkillEffectMasterData.Find(bonus.skillId, most.level)!.skillEffectForDisplayList[0].skillEffectLabelMasterId, value = 150 } },
            character = Player.characters[0],
        });
        // The variable has to take the new popup, since Press searches only below the one it is
        // given.
        popup = visitor.Await<SkillCardDetailPopupScene>();
        visitor.Wait(1.5f);
        visitor.Picture("bonus");
        Press(visitor, popup, "強化");
        visitor.Wait(1);
        visitor.Picture("short");
        Press(visitor, popup, "やめる");
        visitor.Wait(0.6f);
        popup.Close();
        visitor.Wait(1);

        var other = MasterData.skills.First(other => other.rarity == 5 && other.isCharacterSkill);
        // No skillCardData and no character are given: the popup gets the skill itself and the
        // value to show.
        SkillCardDetailPopupScene.Open(scenes, new SkillCardDetailPopupScene.Param { skillData = other, skillValueType = Skill.ValueType.Technique, skillValue = 120, enableMaxLevelButton = true });
        visitor.Await<SkillCardDetailPopupScene>();
        visitor.Wait(1.5f);
    }

    /// <summary>
    /// Looks only at active buttons and taps the first with exactly this text. First throws if
    /// there is none, so a changed label ends the stop here.
    /// </summary>
    static void Press(Visitor visitor, SkillCardDetailPopupScene popup, string button) =>
        visitor.Tap(popup.Object.GetAllBelow<PlateButton>(inactive: false).First(shown => shown.text == button).Object);
}
