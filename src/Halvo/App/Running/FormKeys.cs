using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Return gives the answer that lies on top, Tab leads from field to field.</summary>
static class FormKeys
{
    static ButtonManager Buttons => Managers.Get<ButtonManager>();

    public static void Step()
    {
        if (Keyboard.IsPressed(Key.Return) || Keyboard.IsPressed(Key.PadEnter)) Confirm();
        else if (Keyboard.IsPressed(Key.Tab)) GoOn(Keyboard.IsShiftHeld ? -1 : 1);
    }

    static void Confirm()
    {
        if (Buttons.FindByKey(Key.Return) is not { } answer) return;
        // A button that cannot be pressed yet waits for what is still to be typed.
        if (!answer.isInteractable) FindFields().Find(static field => field.Text == "")?.Select();
        else answer.PressByKey();
    }

    static void GoOn(int step)
    {
        var fields = FindFields();
        if (fields.Count == 0) return;
        var now = fields.FindIndex(static field => field.Object == Pointers.Selected);
        fields[now < 0 ? 0 : (now + step + fields.Count) % fields.Count].Select();
    }

    /// <summary>As one reads them.</summary>
    static List<InputField> FindFields() => World.FindAll<InputField>().Where(static field => field.Interactable && Buttons.IsInReach(field.Object))
        .OrderByDescending(static field => field.Rect.Position.Y).ThenBy(static field => field.Rect.Position.X).ToList();
}
