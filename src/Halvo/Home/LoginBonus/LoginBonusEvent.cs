/*
 * Presents an event bonus through LoginBonusSpeakingView, adding the event's own speaker, the
 * number of its last present day and a popup when today's present is a character.
 */
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The bonus of an event, handed over by whoever runs it.</summary>
public sealed class LoginBonusEvent : LoginBonusSpeakingView
{
    const int DefaultNpcId = 9000;

    /// <summary>An event often lasts longer than its presents.</summary>
    [Layout] Text dayCountText = null!;

    protected override string Kind => "event";

    protected override Operation LoadAsync(LoginBonusItemData data)
    {
        // Set before base.LoadAsync, which loads the portrait by this id.
        npcId = data.loginBonusData.npcId ?? DefaultNpcId;
        dayCountText.Value = $"全{data.loginBonusData.loginBonusCumulativeList.Select(static day => day.loginDays).DefaultIfEmpty().Max()}日";
        return base.LoadAsync(data);
    }

    protected override Operation<Asset<Sprite>> LoadBackground(LoginBonusData bonus) => bonus.LoadBackgroundFromIdAsync(bgImage.Object);

    protected override void OnStamped()
    {
        // Closing the popup counts as a tap and leads on to the next present.
        if (data!.currentReward!.productType == Product.Type.Character) LoginBonusCharacterPopup.Open(new LoginBonusCharacterPopupParam(data, AnimationByStep));
    }
}
