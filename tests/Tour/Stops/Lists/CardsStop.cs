/*
 * Shows skill cards in a grid of three rows, one for each group of colours, and six columns:
 * rarities 1 to 5 and then a character's own skill. Show picks a skill for each place, and Put
 * builds the card there and decides by row and column how it is drawn, valued and lit. The last
 * row is drawn in place, the others through the shared texture.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Lists;

/// <summary>Skill cards: the three colours by rarity, characters' own ones, a light, a grey one; in the shared texture and drawn in place.</summary>
public sealed class CardsStop : PlayerStop
{
    public override string Name => "cards";

    protected override void Show(Visitor visitor)
    {
        var page = new SceneObject("Cards").Add<Canvas>();
        var ground = new SceneObject("Ground", page.Object).Add<Image>();
        ground.Sprite = Assets.Load<Sprite>("Screen/drifting");
        ground.Rect.Size = new Vector2(1136, 852);
        var skills = MasterData.skills.Where(skill => !skill.isCharacterSkill && skill.usableType != Skill.UsableType.Counter).ToList();
        // The middle row takes blue or green, whichever skill comes first in the data.
        Skill.MainColorType[][] rows = [[Skill.MainColorType.RedTone], [Skill.MainColorType.BlueTone, Skill.MainColorType.GreenTone], [Skill.MainColorType.PurpleTone]];
        for (var row = 0; row < 3; row++)
        {
            var colours = rows[row];
            // A rarity without a fitting skill leaves its place empty; the other cards do not move
            // up.
            for (var rarity = 1; rarity <= 5; rarity++)
                if (skills.Find(skill => skill.rarity == rarity && colours.Contains(skill.mainColorType)) is { } skill) Put(page, skill, rarity - 1, row, row == 2);
            // The rows take the first, fourth and seventh of the characters' own skills.
            if (MasterData.skills.Where(skill => skill.isCharacterSkill).Skip(row * 3).FirstOrDefault() is { } own) Put(page, own, 5, row, row == 2);
        }
        visitor.WaitForLoading();
        visitor.Wait(1.5f);
    }

    static void Put(Canvas page, SkillData skill, int column, int row, bool isDrawnInPlace)
    {
        var card = SceneObject.Instantiate<HalvoSkillCardBase>(Layouts.Get("Cards/SkillCard")!, page.Object);
        // Column 5 in row 2 lies at (425, -205).
        card.Rect.AnchoredPosition = new Vector2(column * 170 - 425, 205 - row * 205);
        if (isDrawnInPlace)
        {
            // Set before Initialize, and both come before UpdateLayout fills the card.
            card.unuseRendererTexture = true;
            card.Initialize();
            card.Rect.LocalScale = new Vector3(1.17f);
        }
        card.UpdateLayout(skill, rarityStarVisible: true);
        // Healing goes before the row: a healing skill in the last row shows Heal and not
        // Technique. Column 3 gets 40 + 3 * 47 = 181.
        card.UpdateSkillValue(skill.effectTypes.Contains(Skill.EffectType.HealHp) ? Skill.ValueType.Heal : row == 2 ? Skill.ValueType.Technique : Skill.ValueType.Power, 40 + column * 47);
        card.SetLight(column == 3);
        if (column == 1 && row == 1) card.color = new Color(0.5f, 0.5f, 0.5f);
    }
}
