using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class AssetBundleDownloadManager
{
    /// <summary>From the question whether to begin until everything is there or nothing more comes.</summary>
    sealed class DownloadLoop(AssetBundleDownloadManager view, List<ManifestData> missing, AssetManager assetManager, CancellationToken token)
    {
        /// <summary>Seconds without any data until the network alert appears.</summary>
        const float StopTimeWarningThreshold = 5;

        /// <summary>Seconds without any data until the player is asked whether to go on.</summary>
        const float StopTimePopupThreshold = 30;

        readonly Session[] sessions = [.. Enumerable.Range(0, 4).Select(index => new Session(index))];

        /// <summary>How much has come when so many bundles of the list have.</summary>
        readonly long[] sizeTable = AddSizes(missing);
        GeneralPopup? popup;
        double lastReceivedTime;
        long finished;
        long received;
        bool isEnded;

        public bool IsSuccess { get; private set; }

        public IEnumerator Run()
        {
            var question = ScriptRunner.Run(ShowSize(sizeTable[^1]));
            while (!question.IsCompleted)
            {
                // What lies on this machine costs nobody anything: it is copied while he reads.
                if (Config.isOnThisMachine) UpdateSessions(Time.Real);
                yield return null;
            }
            if (token.IsCancellationRequested)
            {
                foreach (var session in sessions) session.Cancel();
                yield break;
            }
            view.StartViews();
            lastReceivedTime = Time.Real;
            while (true)
            {
                var error = Step();
                view.UpdateViews(received, sizeTable);
                if (error != null)
                {
                    yield return ShowAlert(error);
                    isEnded = true;
                }
                if (isEnded || token.IsCancellationRequested) break;
                yield return null;
            }
            foreach (var session in sessions) session.Cancel();
            popup.OrNull()?.Close();
            BaseScene.instance?.HideBadNetworkNotification();
        }

        /// <returns>What to tell the player if it cannot go on.</returns>
        string? Step()
        {
            var now = Time.Real;
            UpdateSessions(now);
            var sum = finished + sessions.Sum(session => session.Received);
            if (sum > received)
            {
                lastReceivedTime = now;
                popup.OrNull()?.Close();
            }
            received = sum;

            if (Array.Exists(sessions, session => session.state == Session.State.IoException)) return StorageMessage;
            if (Array.Exists(sessions, session => session.state == Session.State.OtherError)) return FailureMessage;
            if (missing.Count == 0 && !Array.Exists(sessions, session => session.HasBundle)) isEnded = IsSuccess = true;
            else WatchSilence(now);
            return null;
        }

        void UpdateSessions(double now)
        {
            foreach (var session in sessions) finished += session.Update(assetManager, missing, now);
        }

        void WatchSilence(double now)
        {
            var silence = now - lastReceivedTime;
            if (silence >= StopTimePopupThreshold && popup == null) Ask(now);
            else if (silence >= StopTimeWarningThreshold && popup == null) BaseScene.instance?.ShowBadNetworkNotification();
            else BaseScene.instance?.HideBadNetworkNotification();
        }

        void Ask(double now) => popup = ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(Title)
            .SetMessage("ネットワークが切断しているか、非常に低速です。\nこのまま続けますか?")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .SetOkButtonText("継続")
            .SetCancelButtonText("中断")
            .OnClickOkButton(() => lastReceivedTime = now)
            .OnClickCancelButton(() => isEnded = true)
            .OnClose(() => popup = null)
            .Open();
    }
}
