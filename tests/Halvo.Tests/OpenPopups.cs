using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Tests;

/// <summary>What a player reads on the popups that are open.</summary>
public static class OpenPopups
{
    extension(GeneralPopupManager _)
    {
        public List<GeneralPopup> Popups => World.FindAll<GeneralPopup>().Where(popup => !popup.isClosing).ToList();
    }

    extension(GeneralPopup popup)
    {
        public string Title => popup.Object.Find("Frame/Title/title")!.Get<Text>()!.Value;

        public string Message => string.Join('\n', popup.Object.GetAllBelow<GeneralPopupMessageBase>().Select(block => block.Object.GetBelow<Text>()?.Value));

        public string OkText => popup.okButton.text!;
    }
}
