using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a character can do. After a change the numbers run to their new values.</summary>
public sealed class CharaAbilityView : BaseScript, IUiComponent
{
    const double CountSeconds = 0.5;

    static readonly Color down = Color.Parse("#5022AD");
    static readonly Color up = Color.Parse("#F7410C");

    [Layout] CharaAbilityViewItem hp = null!;
    [Layout] CharaAbilityViewItem power = null!;
    [Layout] CharaAbilityViewItem technique = null!;
    [Layout] CharaAbilityViewItem defence = null!;
    [Layout] CharaAbilityViewItem? equip = null;
    [Layout] CharaAbilityViewItem? move = null;

    CharacterLargeData? oldData;
    Sequence? counting;

    public void Setup(CharacterLargeData character)
    {
        counting?.Kill();
        oldData = character;
        SetValue(hp, new Vector2(character.hp, character.baseHp));
        SetValue(power, new Vector2(character.power, character.basePower));
        SetValue(technique, new Vector2(character.technique, character.baseTechnique));
        SetValue(defence, new Vector2(character.defense, character.baseDefense));
        equip?.SetValMaxText(character.equippedCost, character.maxEquipCost);
        move?.SetText(character.characterMaster?.MoveCoolTimeDisplayString() ?? "", null);
        ResetColours(character);
    }

    /// <summary>Counts from what was shown last.</summary>
    public void SetupWithAnimation(CharacterLargeData newData)
    {
        var old = oldData ?? newData;
        counting?.Kill();
        counting = new Sequence();
        if (old.hp != newData.hp) Count(hp, new(old.hp, old.baseHp), new(newData.hp, newData.baseHp));
        Count(power, new(old.power, old.basePower), new(newData.power, newData.basePower));
        Count(technique, new(old.technique, old.baseTechnique), new(newData.technique, newData.baseTechnique));
        Count(defence, new(old.defense, old.baseDefense), new(newData.defense, newData.baseDefense));
        if (equip != null && old.equippedCost != newData.equippedCost)
        {
            Run(new(old.equippedCost, old.maxEquipCost), new(newData.equippedCost, newData.maxEquipCost), pair => equip.SetValMaxText((int)pair.X, (int)pair.Y));
            equip.SetTextColor(newData.equippedCost < old.equippedCost ? down : up, true);
        }
        counting.OnComplete(() => Setup(newData));

        void Count(CharaAbilityViewItem item, Vector2 from, Vector2 to)
        {
            if (from == to) return;
            Run(from, to, pair => SetValue(item, pair));
            item.SetTextColor(to.X < from.X ? down : up, true);
        }

        void Run(Vector2 from, Vector2 to, System.Action<Vector2> show)
        {
            var now = from;
            counting.Insert(0, Tweens.To(() => now, pair => show(now = pair), to, CountSeconds));
        }
    }

    public static void SetValue(CharaAbilityViewItem item, Vector2 pair) => item.SetText($"{(int)pair.X}", $"{(int)pair.Y}");

    protected override void Format()
    {
        counting?.Kill();
        base.Format();
    }

    void ResetColours(CharacterLargeData character)
    {
        hp.ResetTextColor(character.hp > character.baseHp);
        power.ResetTextColor(character.power > character.basePower);
        technique.ResetTextColor(character.technique > character.baseTechnique);
        defence.ResetTextColor(character.defense > character.baseDefense);
        equip?.ResetTextColor();
    }
}
