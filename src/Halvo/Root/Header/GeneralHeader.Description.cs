using System.Collections;
using System.Linq;
using System.Numerics;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The line that explains the screen and runs through the bar.</summary>
public sealed partial class GeneralHeader
{
    const float EnterDistance = 510;
    const float EnterDuration = 0.6f;
    const float ReadingDuration = 2;
    const float MoveLeftPerSec = 80;
    const float LineHeight = 50;
    const float LineY = -20;

    HeaderContentMinimumData? headerContent;
    Routine? descriptionAnimation;
    Tween? tweenPosition;

    public string contentKey { get; private set; } = "";

    public GeneralHeader SetHeaderContent(string contentKey)
    {
        setupKey = contentKey;
        FindContent(contentKey);
        ShowHeaderContent();
        return this;
    }

    /// <summary>The line begins anew.</summary>
    public void ShowHeaderContent()
    {
        StopDescription();
        if (headerContent is { description: { Length: > 0 } description }) descriptionAnimation = StartRoutine(CoDescriptionAnimation(description));
    }

    void FindContent(string key)
    {
        titleSlide?.Finish();
        titleRoot.Active = false;
        headerContent = key != "" && GameDb.TableExists<HeaderContentMinimumData>() ? MasterData.headercontents.FirstOrDefault(row => row.contentKey == key) : null;
        contentKey = key;
    }

    void StopDescription()
    {
        descriptionText.Value = "";
        tweenPosition?.Kill();
        tweenPosition = null;
        descriptionAnimation?.Stop();
        descriptionAnimation = null;
    }

    IEnumerator CoDescriptionAnimation(string description)
    {
        var line = descriptionText.Rect;
        descriptionText.Value = description;
        var width = descriptionText.PreferredWidth;
        line.Size = new Vector2(width, LineHeight);
        while (true)
        {
            var rest = headerBackButtonRoot.Rect.Width;
            line.AnchoredPosition = new Vector2(rest + EnterDistance, LineY);
            tweenPosition = line.MoveTo(rest, LineY, EnterDuration).Ease(Ease.InOutSine);
            yield return new WaitSeconds(EnterDuration + ReadingDuration);
            tweenPosition = line.MoveTo(-width, LineY, width / MoveLeftPerSec).Ease(Ease.Linear);
            yield return new WaitSeconds(width / MoveLeftPerSec);
        }
    }
}
