using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Copies of skill cards. Those that no level asks for any more turn into star pieces or coins.</summary>
sealed class Cards(World world, Player player, DateTime now)
{
    public AcquiredSkillCardData Add(int skillId, int copies, int? level = null)
    {
        var master = world.Master;
        var skill = master.Skills[skillId];
        var card = player.Cards.Find(card => card.SkillId == skillId);
        var most = master.Document.skillLevelMasters.Where(row => row.rarity == skill.rarity && row.classType == skill.classType)
            .Max(row => row.requiredTotalSkillCardCount);
        if (card == null)
        {
            card = new Card { Id = world.Meta.NextId(), SkillId = skillId, Got = 0, CreatedAt = now };
            player.Cards.Add(card);
            if (level > 1 && master.Level(skill, level.Value) is { } reached)
            {
                card.Level = level.Value;
                card.Got = reached.requiredTotalSkillCardCount - 1;
            }
        }
        var surplus = Math.Max(0, card.Got + copies - Math.Max(most, 1));
        card.Got += copies - surplus;
        card.UpdatedAt = now;
        var (stars, coins) = surplus == 0 ? (0, 0) : Convert(skill.rarity, surplus);
        return new AcquiredSkillCardData { skillId = skillId, skillAmount = copies, starPieceAmount = stars, coinAmount = coins };
    }

    (int Stars, int Coins) Convert(int rarity, int copies)
    {
        var bank = new Bank(world, player, now);
        const string reason = "所持上限を超えたスキルカードの変換";
        if (rarity >= 4)
        {
            var stars = copies * (rarity == 4 ? 1 : 3);
            bank.Give(new Prize(Product.Type.Item, world.Master.Constant("star_piece_item_id"), stars), reason);
            return (stars, 0);
        }
        var coins = copies * rarity * 500;
        bank.Give(new Prize(Product.Type.Coin, coins), reason);
        return (0, coins);
    }
}
