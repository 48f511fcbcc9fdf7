using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo.EventPage;

/// <summary>Brings a delivered page to life: loads it, fills its texts, sets up its blocks, and does what its buttons ask for.</summary>
public abstract partial class EventPageContainerBase : BaseScript, IUiComponent
{
    [Layout] HalvoSkillCardBase skillCard = null!;
    [Layout] Font? firstFont = null;
    [Layout] Font? secondFont = null;

    /// <summary>What a button does. The numbers stand in delivered pages.</summary>
    public enum ButtonBaseSupportActionType
    {
        None = 0,
        ChangeScene = 1,
        PopupExplanation = 2,
        PopupSkillDetail = 3,
        PopupText = 4,
        PopupTemplate = 5,
    }

    /// <summary>Null while none is there.</summary>
    public Page? page { get; private set; }

    protected EventPageSourceReplacer replacer { get; private set; } = new();

    public void Setup(EventPageSourceReplacer replacer) => this.replacer = replacer;

    /// <summary>When the operation has ended, the page is ready, or there is none.</summary>
    public Operation LoadPage(string pageName, string assetName, CancellationToken ct)
    {
        var bundles = HalvoAssetBundleManifest.Instance;
        if (!bundles.Contains(pageName + AssetBundleSuffix.Value)) return Operation.Faulted;
        var loading = AssetManager.Default.LoadAssetAsync<Template>(bundles.GenerateAssetBundleUri(pageName, assetName), ct);
        return loading.OnCompleted(load =>
        {
            if (!load.Success || this.IsGone()) return;
            HalvoAssetManager.instance.LoadedAsset(Object, loading.Result);
            page = SceneObject.Instantiate(loading.Result.AssetObject, Object).Get<Page>();
            if (page != null) Guard.Run(() => Process(ct));
        });
    }

    /// <summary>Takes the page away.</summary>
    public void Clear()
    {
        if (!page.IsGone()) page.Object.Destroy();
        page = null;
    }

    protected abstract void HandleEventByButtonBaseSupporter(ButtonBaseSupporter supporter, int actionType, string param);
}
