using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The backgrounds of adventures. A tap on the picture shows it without the list.</summary>
public sealed class DebugAssetAdventureBackground : DebugCheckAssetPanel
{
    readonly PictureSlot _picture = new();

    [Layout] Image bgImage = null!;
    [Layout] SceneObject bgList = null!;
    [Layout] SceneObject bgButtonRoot = null!;
    [Layout] DebugCheckAssetButton bgButtonTemplate = null!;

    bool _fullscreenView;

    public override DebugType type => DebugType.AdventureBackground;

    [Layout]
    public void OnClickBackgroundImage()
    {
        _fullscreenView = !_fullscreenView;
        bgList.Active = !_fullscreenView;
    }

    protected override void Initialize()
    {
        foreach (var row in MasterData.adventurebackgroundmasters.OrderBy(static row => row.id))
        {
            var button = SceneObject.Instantiate(bgButtonTemplate, bgButtonRoot);
            button.Set($"{row.id} {row.name} {row.path}", row, OnClickBackgroundButton);
            button.button.SetInteractable(HalvoAssetBundleManifest.Instance.Contains(AssetBundleDatabase.AdventureBackgroundKey, row.path));
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _picture.Dispose();
    }

    /// <summary>A picture that cannot be loaded leaves the one before.</summary>
    void OnClickBackgroundButton(object? value) => _picture.Load(_ => ((AdventureBackgroundMasterData)value!).LoadAsync(bgImage.Object), sprite =>
    {
        if (sprite == null) return;
        bgImage.ReplaceSprite(sprite);
        bgImage.Enabled = true;
    });
}
