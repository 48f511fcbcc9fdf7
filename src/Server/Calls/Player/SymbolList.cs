using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class SymbolList() : GetCall("user/symbol/list")
{
    public override object Answer(Request request) => new UserSymbolListResponse
    {
        userSymbols = request.Player.Symbols.Select(part =>
            new UserSymbolData { id = part.Key, userSymbolMasterId = part.Key, havingAmount = 1, acquiredAt = part.Value }).ToList(),
    };
}
