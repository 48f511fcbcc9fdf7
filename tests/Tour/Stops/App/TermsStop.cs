namespace Tour.Stops.App;

public sealed class TermsStop : Stop
{
    public override string Name => "terms";

    public override void Run(Visitor visitor)
    {
        visitor.StartAsNewPlayer();
        visitor.Picture("question");
        visitor.Tap("ReadButton");
        visitor.WaitUntil(() => Visitor.IsReady("CloseTermsButton"), "the text of the terms");
        visitor.Wait(0.2f);
    }
}
