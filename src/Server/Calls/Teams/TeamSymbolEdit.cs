using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A background part lies at the back, and only there.</summary>
sealed class TeamSymbolEdit() : PostCall("team/symbol/edit", refresh: true)
{
    const int Back = 3;

    public override object Answer(Request request)
    {
        var (team, master, input) = (Teams.LedOrAssisted(request), request.Master, request.Input);
        (int?, int?) Layer(int number)
        {
            if (input.OptionalInt($"team_symbol_master_id{number}") is not { } id) return (null, null);
            var part = master.TeamSymbols.Asked(id);
            if (part.isBackground != (number == Back)) throw Refusal.Malformed();
            return (id, Colours.Allowed(master, input.OptionalInt($"color_id{number}"), part.canChangeColor));
        }
        var symbol = team.Symbol;
        (symbol.teamSymbolMasterId1, symbol.colorId1) = Layer(1);
        (symbol.teamSymbolMasterId2, symbol.colorId2) = Layer(2);
        (symbol.teamSymbolMasterId3, symbol.colorId3) = Layer(3);
        return new TeamSymbolEditResponse
        {
            teamSymbolMasterId1 = symbol.teamSymbolMasterId1, colorId1 = symbol.colorId1,
            teamSymbolMasterId2 = symbol.teamSymbolMasterId2, colorId2 = symbol.colorId2,
            teamSymbolMasterId3 = symbol.teamSymbolMasterId3, colorId3 = symbol.colorId3,
        };
    }
}
