using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>Rewards as sources write them: "coin 3000", "item drink x2", "soul hp0 x20", "card 14001 lv3", "gear 2123001".</summary>
public static class Rewards
{
    public static T Read<T>(Draft draft, string text, SourceLine line) where T : WorldReward, new()
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2)
            throw line.Fault($"\"{text}\" is no reward: kind and number are needed");
        var reward = new T { productType = KindOf(words[0], line), productNumber = draft.Id(words[1], line), amount = 1 };
        foreach (var word in words.Skip(2))
            if (word[0] == 'x')
                reward.amount = line.ToInt(word[1..]);
            else if (word.StartsWith("lv"))
                reward.productParameters = new ProductParametersData { level = line.ToInt(word[2..]) };
            else
                throw line.Fault($"\"{word}\" means nothing in a reward");
        return reward;
    }

    /// <summary>Fills the reward of a row.</summary>
    public static void Put(Draft draft, object row, string text, SourceLine line)
    {
        var reward = Read<WorldReward>(draft, text, line);
        foreach (var property in typeof(WorldReward).GetProperties())
            row.GetType().GetProperty(property.Name)!.SetValue(row, property.GetValue(reward));
    }

    static Product.Type KindOf(string word, SourceLine line) => word switch
    {
        "coin" => Product.Type.Coin,
        "item" => Product.Type.Item,
        "gear" => Product.Type.BattleItem,
        "stone" => Product.Type.Stone,
        "soul" => Product.Type.Soul,
        "card" => Product.Type.SkillCard,
        "ruby" => Product.Type.Ruby,
        "emblem" => Product.Type.UserSymbol,
        "character" => Product.Type.Character,
        _ => throw line.Fault($"\"{word}\" is no kind of reward"),
    };
}
