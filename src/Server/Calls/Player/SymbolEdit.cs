using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Only parts that the player owns, and a colour only where the part takes one.</summary>
sealed class SymbolEdit() : PostCall("user/symbol/edit", refresh: true)
{
    public override object Answer(Request request)
    {
        var (player, master, input) = (request.Player, request.Master, request.Input);
        (int?, int?) Layer(int number)
        {
            if (input.OptionalInt($"user_symbol_master_id{number}") is not { } part) return (null, null);
            if (!player.Symbols.ContainsKey(part)) throw Refusal.Malformed();
            return (part, Colours.Allowed(master, input.OptionalInt($"color_id{number}"), master.Symbols.Asked(part).canChangeColor));
        }
        var symbol = player.Symbol;
        (symbol.userSymbolMasterId1, symbol.colorId1) = Layer(1);
        (symbol.userSymbolMasterId2, symbol.colorId2) = Layer(2);
        (symbol.userSymbolMasterId3, symbol.colorId3) = Layer(3);
        return new UserSymbolEditResponse
        {
            userSymbolMasterId1 = symbol.userSymbolMasterId1, colorId1 = symbol.colorId1,
            userSymbolMasterId2 = symbol.userSymbolMasterId2, colorId2 = symbol.colorId2,
            userSymbolMasterId3 = symbol.userSymbolMasterId3, colorId3 = symbol.colorId3,
        };
    }
}
