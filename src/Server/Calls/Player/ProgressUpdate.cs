using System;

namespace Halvo.Server;

/// <summary>The tutorial never goes back.</summary>
sealed class ProgressUpdate() : PostCall("tutorial/progress_update", refresh: true)
{
    const int Last = 9000;

    public override object? Answer(Request request)
    {
        var progress = request.Input.Int("progress");
        if (progress is < 0 or > Last) throw Refusal.Malformed();
        request.Player.TutorialProgress = Math.Max(request.Player.TutorialProgress, progress);
        return null;
    }
}
