using Ardun.Data;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public static class AccountRemoval
{
    extension(UserService)
    {
        /// <summary>Forgets the account. The next start loads all data anew.</summary>
        public static void DeleteUserData(bool keepUuid, bool keepSubdomain, bool keepSessionData)
        {
            BaseScene.instance?.bootManager?.InvalidateCache();
            BaseScene.instance?.tutorialManager.ForgetPlayer();
            var uuid = keepUuid ? DeviceInfo.GetUuid() : null;
            Preferences.DeleteAll();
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
