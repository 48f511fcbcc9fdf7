using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>What a new account holds: "starter" for everybody, "open" for those who skip the tutorial.</summary>
public static class StarterWriter
{
    public static StarterRules Read(Draft draft, SourceLine source)
    {
        var rules = new StarterRules { characters = [], spareSkillIds = [], spareBattleItemIds = [], holdings = [], gifts = [], symbol = new() };
        foreach (var line in source.Below.Select(line => line.Read()))
            switch (line.Kind)
            {
                case "deck":
                    rules.characters.Add(new StarterCharacter
                    {
                        characterMasterId = draft.Id(line.Word(1, "the character"), line),
                        skillIds = line.Words.Skip(2).Select(word => draft.Id(word, line)).ToList(),
                    });
                    break;
                case "cards": rules.spareSkillIds.AddRange(line.Words.Skip(1).Select(word => draft.Id(word, line))); break;
                case "gear": rules.spareBattleItemIds.AddRange(line.Words.Skip(1).Select(word => draft.Id(word, line))); break;
                case "holds": rules.holdings.Add(Rewards.Read<WorldReward>(draft, line.NeededText, line)); break;
                case "emblem": rules.symbol = Emblem(draft, line); break;
                case "comment": rules.comment = line.NeededText; break;
                case "mail":
                    rules.mailNpcId = draft.Id(line.Word(1, "who writes it"), line);
                    (rules.mailSubject, rules.mailBody) = (line.Below[0].Content, string.Join("\n", line.Below.Skip(1).Select(text => text.Content)));
                    break;
                case "gift":
                    var gift = Rewards.Read<WorldGift>(draft, string.Join(' ', line.Words.Skip(1)), line);
                    gift.explanation = line.NeededText;
                    rules.gifts.Add(gift);
                    break;
                default: throw line.Fault($"a start has no \"{line.Kind}\"");
            }
        return rules;
    }

    static UserSymbolSettingData Emblem(Draft draft, SourceLine line) => new()
    {
        userSymbolMasterId1 = draft.Id(line.Word(1, "the front"), line),
        colorId1 = draft.Id(line.Word(2, "its colour"), line),
        userSymbolMasterId3 = draft.Id(line.Word(3, "the back"), line),
        colorId3 = draft.Id(line.Word(4, "its colour"), line),
    };
}
