/*
 * Changes the tint of a figure, by routines started on its avatar controller or run inside a
 * caller's own routine. A lasting change fades from the present colour to the new one. A passing
 * one jumps to the effect colour, holds it and comes back by the same fade.
 */
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>The tint of a figure.</summary>
public abstract partial class BattleSkillBlock
{
    const float FadeBackTime = 0.1f;

    /// <summary>Nobody waits for it.</summary>
    protected void AlterColorTo(Color toColor, float duration)
    {
        // An inactive figure cannot run a routine, so it gets the final colour at once.
        if (avatarController.Object.ActiveInHierarchy) avatarController.StartRoutine(CoWaitUntilAlterColorToComplete(avatarController, toColor, duration));
        else
        {
            Debug.LogErrorFormat("{0}すでにInactive(死ぬか)になっているので、直接にカラー変更する", avatarController.Object.Name);
            avatarController.SetColor(toColor);
        }
    }

    protected IEnumerator CoWaitUntilAlterColorToComplete(Color toColor, float duration) => CoWaitUntilAlterColorToComplete(avatarController, toColor, duration);

    protected static IEnumerator CoWaitUntilAlterColorToComplete(HalvoAvatarController ac, Color toColor, float duration)
    {
        var (from, start) = (ac.avatarColor, Time.Now);
        // After 0.1 of 0.4 seconds a quarter of the change is done; a duration of zero skips the
        // loop.
        while (duration > 0 && Time.Now - start < duration)
        {
            ac.SetColor(Color.Lerp(from, toColor, (float)(Time.Now - start) / duration));
            yield return null;
        }
        // The last step of the loop falls short of the end, so the exact colour is set here.
        ac.SetColor(toColor);
    }

    protected void AlterColorTemporarily(Color originalColor, Color toEffectColor, float duration)
    {
        // An inactive figure keeps its colour here, for no routine could take the passing tint
        // away again.
        if (avatarController.Object.ActiveInHierarchy) avatarController.StartRoutine(CoAlterColorTemporarily(avatarController, originalColor, toEffectColor, duration));
        else Debug.LogErrorFormat("{0}すでにInactive(死ぬか)になっているので、色の変更はできなくなる", avatarController.Object.Name);
    }

    protected static IEnumerator CoAlterColorTemporarily(HalvoAvatarController avatarController, Color originalColor, Color temporaryColor, float duration)
    {
        avatarController.SetColor(temporaryColor);
        yield return new UserWait(duration);
        yield return CoWaitUntilAlterColorToComplete(avatarController, originalColor, FadeBackTime);
    }
}
