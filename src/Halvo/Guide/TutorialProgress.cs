using System;
using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo;

/// <summary>How a step of the tutorial is stored.</summary>
public static class TutorialProgress
{
    /// <summary>After so many refusals the step stays open; the way on is chosen by the progress that is stored.</summary>
    const int Attempts = 6;

    /// <summary>So many refusals are not told: a lost step would cost the player a whole fight.</summary>
    const int QuietAttempts = 2;

    const float QuietPause = 0.5f;

    extension(TutorialUtil)
    {
        /// <summary>Stores a step, unless the player has it already. The player's data is up to date when it has ended.</summary>
        public static Operation Clear(int progress)
        {
            if (TutorialUtil.GetIsCleared(progress)) return Operation.Completed;
            Debug.Log($"<color>Progress Update {progress}</color>");
            return ScriptRunner.Run<TutorialProgressUpdateResponse>(CoSafeClear(progress));
        }

        public static Operation ClearAll() => Clear(TutorialUtil.End);

        /// <summary>Does nothing: nobody falls back behind the start.</summary>
        public static Operation Restart() => Clear(TutorialUtil.TutorialStart);

        /// <summary>The player has been told of every later failure; this only decides whether the step is sent again.</summary>
        public static IEnumerator CoSafeClear(int progress)
        {
            for (var attempt = 0; attempt < Attempts; attempt++)
            {
                var isQuiet = attempt < QuietAttempts;
                if (attempt > 0) yield return new WaitSeconds(attempt <= QuietAttempts ? QuietPause : 1 << (attempt - QuietAttempts - 1));
                var service = Services.Get<TutorialService>();
                var update = isQuiet ? service.TryProgressUpdate(progress) : service.ProgressUpdate(progress);
                yield return update;
                if (update.Success)
                {
                    yield return update.Result;
                    yield break;
                }
                if (isQuiet && update.Exception is not MaintenanceException) continue;
                if (update.Exception is not { } failure || ErrorData.GetFromException(failure) is not { } error)
                    throw new InvalidOperationException("チュートリアルの進捗の更新中にエラーが発生しました");
                if (error.actionType == Error.ActionType.ReturnToTop) break;
            }
            throw new InvalidOperationException("チュートリアルの進捗の更新に失敗しました");
        }
    }
}
