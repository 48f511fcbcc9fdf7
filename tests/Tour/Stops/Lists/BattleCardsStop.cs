/*
 * Lays out eight battle cards in two rows of four and lets all of them draw through one shared
 * runner. The upper row plays one kind of effect per card; the lower row gets changed values. Each
 * card is kept together with its data object, so that a value can be altered later and handed to
 * the same card again.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Lists;

/// <summary>Cards as in a battle: their effects, raised and lowered values, and the changes themselves.</summary>
public sealed class BattleCardsStop : PlayerStop
{
    public override string Name => "cards-battle";

    protected override void Show(Visitor visitor)
    {
        var page = new SceneObject("Cards").Add<Canvas>();
        var ground = new SceneObject("Ground", page.Object).Add<Image>();
        ground.Sprite = Assets.Load<Sprite>("Screen/drifting");
        ground.Rect.Size = new Vector2(1136, 852);
        var runner = new SkillCardRenderTextureItemNew.Runner(2, 1);
        var kinds = new[] { Skill.CardAnimationType.Aura, Skill.CardAnimationType.Fire, Skill.CardAnimationType.Halo, Skill.CardAnimationType.Spiral };
        var skills = MasterData.skills.Where(skill => !skill.isCharacterSkill).Skip(20).ToList();
        // ToList builds the cards once; a lazy sequence would make new ones each time it is gone
        // through.
        var cards = Enumerable.Range(0, 8).Select(i =>
        {
            var card = SceneObject.Instantiate<HalvoSkillCardBase>(Layouts.Get("Cards/BattleCard")!, page.Object);
            // Card 0 lies at (-375, 150), and card 5, second in the lower row, at (-125, -150).
            card.Rect.AnchoredPosition = new Vector2(i % 4 * 250 - 375, i < 4 ? 150 : -150);
            card.UpdateLayout(skills[i], rarityStarVisible: false);
            // Both values start at 100, so that no card is raised or lowered yet.
            var data = new BattleCharacterSkillData { skillId = skills[i].id, skillValueType = Skill.ValueType.Power, skillValue = 100, effectedSkillValue = 100 };
            card.UpdateSkillValue(data, withAnimation: false);
            var face = (SkillCardRenderTextureItemNew)card.renderTextureItem!;
            face.SetRunner(runner);
            if (i < 4) face.PlayEffect(kinds[i], SkillCardRenderTextureItemNew.GetEffectColor(kinds[i], [Skill.EffectType.Attack]), withSpark: i % 2 == 0);
            card.SetApBaseEffectEnabled(i != 5);
            return (card, data);
        }).ToList();
        visitor.Wait(1);
        // Against the 100 underneath, cards 4 and 6 rise and card 5 falls. Card 7 is updated as
        // well but keeps its 100.
        cards[4].data.effectedSkillValue = 125;
        cards[5].data.effectedSkillValue = 70;
        cards[6].data.effectedSkillValue = 118;
        foreach (var (card, data) in cards.Skip(4)) card.UpdateSkillValue(data, withAnimation: true);
        visitor.Wait(0.3f);
        visitor.Picture("changing");
        visitor.Wait(1.2f);
        runner.UpdatePerFrame(2);
        runner.UpdatePerFrame(0.5f);
        visitor.Wait(0.1f);
    }
}
