using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Uses other gear up to make one piece stronger.</summary>
sealed class GearEnhance() : PostCall("user/battle_item/enhance", refresh: true)
{
    const int MostMaterials = 10;

    public override object Answer(Request request)
    {
        var (master, player) = (request.Master, request.Player);
        var gear = Owned.Gear(player, request.Input.Long("base_user_battle_item_id"));
        var materials = Owned.Gears(player, request.Input.Longs("material_user_battle_item_ids"));
        if (materials.Count is 0 or > MostMaterials || materials.Contains(gear)) throw Refusal.Malformed();
        var kind = master.Gear[gear.MasterId];
        var most = master.Grades[kind.gradeId].maxLevel;
        Refusal.When(gear.Level >= most, "最大レベルに達しています。");
        Refusal.When(materials.Exists(piece => !GearSale.IsSellable(master, piece)), "装備中または保護されたギアは素材にできません。");

        var grades = materials.ConvertAll(piece => master.Grades[master.Gear[piece.MasterId].gradeId]);
        request.Bank.PayCoins(grades.Sum(grade => (long)grade.enhanceRequiredCoin));
        gear.Experience += grades.Sum(grade => grade.enhanceGainingExp);
        while (gear.Level < most && master.Curves.Needed(kind, gear.Level + 1) is { } needed && gear.Experience >= needed) gear.Level++;
        gear.UpdatedAt = request.Now;
        GearSale.Remove(request, materials);
        player.Record.Count(WorldCounter.GearEnhanced);
        return new UserBattleItemEnhanceResponse { userBattleItem = GearView.Of(master, player, gear) };
    }
}
