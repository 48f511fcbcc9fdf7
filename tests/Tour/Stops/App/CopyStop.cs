using Halvo;
using Tour.Stops.Widgets;

namespace Tour.Stops.App;

/// <summary>What is said when a code has been copied.</summary>
public sealed class CopyStop : PlayerStop
{
    public override string Name => "copy";

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Root/List");
        CopyClipboardPopup.Open(CopyClipboardPopup.CopyClipboardType.TeamId);
        visitor.Wait(0.6f);
    }
}
