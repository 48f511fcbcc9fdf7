namespace Halvo.Server;

static class TransferCalls
{
    public static readonly Call[] All =
    [
        new SnsTransferInfo(), new SnsConfirmToken(), new SnsSaveToken(), new SnsConfirmTransfer(), new SnsTransfer(),
        new CodeConfirmTransfer(), new CodeTransfer(), new TakeOver(),
    ];
}
