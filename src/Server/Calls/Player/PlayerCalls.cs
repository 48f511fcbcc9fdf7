namespace Halvo.Server;

static class PlayerCalls
{
    public static readonly Call[] All =
    [
        new Userinfo(), new Resume(), new MyProfile(), new Profile(), new EditName(), new EditComment(), new UserStoneInfo(),
        new TransferInfo(), new SymbolList(), new SymbolEdit(), new ProgressUpdate(), new SkipToLoginBonus(),
    ];
}
