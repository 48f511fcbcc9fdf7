using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

public sealed class ClearCachePopup : Component
{
    public void Open() => PopupUtil.ShowConfirm("キャッシュデータ削除確認", "キャッシュデータを削除し、アプリを再起動します。\nアカウントのデータは削除されません。", isOk =>
    {
        if (isOk) Clear();
    });

    static void Clear()
    {
        HalvoAssetManager.instance.provider?.Cache.DeleteAll();
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        if (scenes.currentMainScene == typeof(TopScene)) scenes.DestroyScene<TopMenuWindow>();
        else scenes.ChangeScene<TopScene>();
    }
}
