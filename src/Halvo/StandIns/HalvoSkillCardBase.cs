using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A plain card: its frame, its sign, its name and its figures.</summary>
public class HalvoSkillCardBase : BaseScript, IUiComponent
{
    [Layout] Image frame = null!;
    [Layout] Image icon = null!;
    [Layout("name")] Text nameText = null!;
    [Layout] Text cost = null!;
    [Layout] Text label = null!;
    [Layout] Text value = null!;

    public Color color
    {
        set
        {
            foreach (var graphic in Object.GetAllBelow<Graphic>()) graphic.RendererColor = value;
        }
    }

    public void UpdateLayoutLater(SkillData skill, int delayFrameCount)
    {
        var kind = skill.types.Exists(type => type is Skill.Type.Heal or Skill.Type.Support) ? "guard" : skill.types.Contains(Skill.Type.SpecialAttack) ? "trick" : "attack";
        frame.Sprite = Assets.Load<Sprite>($"Widgets/Cards/{kind}_{skill.rarity}");
        nameText.Value = skill.name;
        cost.Value = skill.consumeAp.ToString(CultureInfo.InvariantCulture);
        icon.Sprite = null;
        skill.LoadSkillIconSpriteAsync(icon.Object).OnCompleted(load =>
        {
            if (load.Success && !icon.IsGone()) icon.Sprite = load.Result;
        });
    }

    public void UpdateSkillValue(Skill.ValueType valueType, int? shown)
    {
        label.Value = shown == null ? "" : valueType == Skill.ValueType.Heal ? "回復" : "威力";
        value.Value = shown?.ToString(CultureInfo.InvariantCulture) ?? "";
    }
}
