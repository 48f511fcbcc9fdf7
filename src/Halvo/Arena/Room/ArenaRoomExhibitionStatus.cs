using System.Globalization;
using Ardun.Plugins;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What kind of practice room it is, and the number that lets friends in.</summary>
public sealed class ArenaRoomExhibitionStatus : BaseScript
{
    [Layout] Image privacyTypeImage = null!;

    /// <summary>Teams by lot, fixed teams.</summary>
    [Layout] Sprite[] privacyTypeSprites = [];

    [Layout] SceneObject roomPasscodeRoot = null!;
    [Layout] Image roomPasscodeImage = null!;

    /// <summary>A passcode, a rematch.</summary>
    [Layout] Sprite[] roomPasscodeSprites = [];

    [Layout] Text password = null!;
    [Layout] SceneObject copyPasscodeButton = null!;

    GeneralPopup? _popup;

    public void Setup(ArenaRoom.PrivacyType? privacyType, long? passcode, bool isRematch)
    {
        privacyTypeImage.Object.Active = privacyType != null;
        privacyTypeImage.Sprite = privacyType switch
        {
            ArenaRoom.PrivacyType.PrivateRandom => privacyTypeSprites[0],
            ArenaRoom.PrivacyType.PrivateFixed => privacyTypeSprites[1],
            _ => null,
        };
        var hasCode = !isRematch && passcode != null;
        roomPasscodeRoot.Active = isRematch || hasCode;
        roomPasscodeImage.Sprite = roomPasscodeSprites[isRematch ? 1 : 0];
        password.Object.Active = copyPasscodeButton.Active = hasCode;
        password.Value = passcode?.ToString("00000", CultureInfo.InvariantCulture) ?? "";
    }

    protected override void Format()
    {
        if (_popup != null && !_popup.IsGone()) _popup.Close();
        _popup = null;
        base.Format();
    }

    [Layout]
    void OnCopyClipboard()
    {
        UniPasteBoard.setClipBoardString(password.Value);
        _popup = CopyClipboardPopup.Open(CopyClipboardPopup.CopyClipboardType.Password);
    }
}
