using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Tells what a finished scenario has unlocked: somebody, their story, or another of their limits.</summary>
public sealed class StoryUnlockPopupContent : PopupCustomContentBase<GeneralPopup>
{
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text message = null!;
    [Layout] Image[] limitBreakStars = [];

    /// <summary>Opens a popup with a copy of this content.</summary>
    public void Open(StoryUnlockPopupContentParam popupParam) =>
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetCustomContent(this, popupParam)
            .SetSize(new(540, popupParam.unlockType == StoryUnlockPopupContentType.LimitBreak ? 362 : 380))
            .SetButtonSetting(GeneralPopupButtonSetting.None)
            .Open();

    public override void InitWithParam(object popupParam)
    {
        base.InitWithParam(popupParam);
        var param = (StoryUnlockPopupContentParam)popupParam;
        popup.SetTitle(param.unlockType.GetTitle());
        if (param.onClose is { } onClose) popup.OnClose(onClose);
        var stars = param.unlockType == StoryUnlockPopupContentType.LimitBreak ? CountStars(param.characterStoryMasterData) : 0;
        for (var i = 0; i < limitBreakStars.Length; i++) limitBreakStars[i].Object.Active = i < stars;
        var character = FindCharacter(param) ?? throw new ArgumentException("_popupParam is wrong.");
        message.Value = string.Format(CultureInfo.InvariantCulture, param.unlockType.GetMessageFormat(), character.npc?.name);
        ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot).SetData(character);
    }

    static CharacterMasterData? FindCharacter(StoryUnlockPopupContentParam param) => param.unlockType == StoryUnlockPopupContentType.CharacterStory
        ? CharacterMasterData.Get(param.gameStoryMasterData != null ? param.gameStoryMasterData.unlockCharacterId : param.eventStoryMasterData?.unlockCharacterId)
        : param.characterStoryMasterData?.characterStoryEpisodeMasterData?.characterMasterData;

    static int CountStars(CharacterStoryMasterData? story) => story?.characterStoryEpisodeMasterData?.type switch
    {
        CharacterStory.EpisodeType.LimitBreakCharacterFirst => 1,
        CharacterStory.EpisodeType.LimitBreakCharacterSecond => 2,
        null => throw new ArgumentException("_popupParam is wrong."),
        _ => throw new ArgumentException("Undefined EpisodeType"),
    };

    [Layout] void OnClickOkButton() => popup.Close();
}
