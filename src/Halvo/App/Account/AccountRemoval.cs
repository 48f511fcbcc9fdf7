using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public static class AccountRemoval
{
    extension(UserService)
    {
        /// <summary>Forgets the account. The next start loads all data anew. What has been set on this machine stays.</summary>
        /// <param name="keepUuid">The server knows the device again.</param>
        /// <param name="keepSubdomain">Changes nothing.</param>
        /// <param name="keepSessionData">The session goes on.</param>
        /// <param name="isMoving">Another account takes its place: whoever has one needs no lessons, and finds his favourites again.</param>
        public static void DeleteUserData(bool keepUuid, bool keepSubdomain, bool keepSessionData, bool isMoving = false)
        {
            BaseScene.instance?.bootManager?.InvalidateCache();
            Managers.Find<TutorialManager>()?.ForgetPlayer();
            var uuid = keepUuid ? DeviceInfo.GetUuid() : null;
            Preferences.DeleteAll(key => PlayerPrefsKey.IsSetting(key) || isMoving && PlayerPrefsKey.IsLasting(key));
            MyUserData.ForgetGachaDraws();
            if (uuid != null) DeviceInfo.SetUuid(uuid);
            Preferences.Save();
            PersistentData.Clean();
            if (!keepSessionData) ApplicationData.SessionData.Clear();
            TextFileUtil.DeleteDocumentDirectoryFiles();
            TextFileUtil.DeleteCacheDirectoryFiles();
            ApplicationManager.SetDeviceSessionData();
        }
    }
}
