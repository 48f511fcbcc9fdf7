using Engine;

namespace Halvo;

/// <summary>Says where all that was played lies. Whoever copies this folder has a real backup.</summary>
public sealed class SaveFolderLine : BaseScript
{
    [Layout] Text folder = null!;
    [Layout] TextCopier copier = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        folder.Value = Files.Persistent;
    }

    [Layout]
    void OnClickOpen()
    {
        if (!Browser.OpenDataFolder()) copier.OnClickCopyButton();
    }
}
