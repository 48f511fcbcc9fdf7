using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// The one dialog of the game. The <see cref="GeneralPopupManager"/> makes it, chained calls furnish it, <see cref="Open"/> shows it.
/// It destroys itself when it has closed.
/// </summary>
public partial class GeneralPopup : BaseScript
{
    const int _buttonPositionXCenter = 0;
    const int _buttonPositionXRight = 126;
    const int ButtonRowHeight = 112;
    const int TitleMargin = 30;
    const int BesideClose = 76;

    readonly List<GeneralPopupMessageBase> messageList = [];
    GeneralPopupManager manager = null!;

    [Layout] PopupController popupController = null!;

    /// <summary>Lies behind the popup and keeps touches from what is below.</summary>
    [Layout] Image shield = null!;

    /// <summary>The frame: its size is that of the popup, its place the offset.</summary>
    [Layout] UiRect root = null!;

    [Layout] SceneObject titleContainer = null!;
    [Layout] UiRect titlePartsRoot = null!;
    [Layout] Image titleIcon = null!;
    [Layout] Text titleText = null!;
    [Layout] Text subTitleText = null!;
    [Layout] UiRect messageContentContainer = null!;
    [Layout] SceneObject customContentContainer = null!;
    [Layout] ScrollView scrollRect = null!;

    /// <summary>By <see cref="GeneralPopupMessageSetting"/>.</summary>
    [Layout] GeneralPopupMessageBase[] messageTemplates = [];

    [Layout] GeneralPopupMessageBase spaceTemplate = null!;

    [Layout] public GenericButton okButton { get; private set; } = null!;

    [Layout] public GenericButton cancelButton { get; private set; } = null!;

    [Layout] ButtonBase rightTopClose = null!;

    public string popupTag { get; private set; } = "";

    /// <summary>The screen with which the popup goes.</summary>
    public Type? belongingScene { get; private set; }

    /// <summary>The back key is for the open screens first.</summary>
    public bool isRemoveAfterSceneRootPopup { get; private set; }

    public bool isBackKeyDisable { get; private set; }

    public void Initialize(GeneralPopupManager manager, string tag, Type? scene) => (this.manager, popupTag, belongingScene) = (manager, tag, scene);

    public GeneralPopup SetTitle(string text)
    {
        titleText.Value = text;
        return ShowTitle();
    }

    public GeneralPopup SetSubTitle(string text)
    {
        subTitleText.Value = text;
        subTitleText.Object.Active = true;
        return ShowTitle();
    }

    public GeneralPopup SetTitleIcon(Sprite? iconSprite)
    {
        titleIcon.ReplaceSprite(iconSprite);
        titleIcon.Object.Active = true;
        return ShowTitle();
    }

    public GeneralPopup HideTitle()
    {
        titleContainer.Active = false;
        return this;
    }

    public GeneralPopup SetMessage(string text) => AddMessage(text);

    /// <param name="text">Lines are parted by line feeds.</param>
    /// <param name="messageSetting">A plain text or a warning.</param>
    /// <param name="messageParam">For a plain text its <see cref="Align"/>.</param>
    public GeneralPopup AddMessage(string text, GeneralPopupMessageSetting messageSetting = GeneralPopupMessageSetting.Simple, object? messageParam = null) =>
        AddMessage(messageTemplates[(int)messageSetting], text, messageParam);

    public GeneralPopup AddMessageSpace(float height) => AddMessage(spaceTemplate, "", height);

    /// <summary>For messages that may be longer than the popup.</summary>
    public GeneralPopup UseMessageScroll()
    {
        messageContentContainer.Pivot = new Vector2(0.5f, 1);
        scrollRect.Enabled = true;
        return this;
    }

    /// <param name="template">From <see cref="GeneralPopupManager.GetCustomContentPrefab{T}"/>, or a template of the caller's.</param>
    /// <param name="popupParam">For <see cref="PopupCustomContentBase{T}.InitWithParam"/>.</param>
    /// <param name="popupMargin">If set, the content is as high as the screen without this margin.</param>
    public GeneralPopup SetCustomContent(PopupCustomContentBase<GeneralPopup>? template, object? popupParam = null, int popupMargin = 0)
    {
        if (template == null) return this;
        var content = SceneObject.Instantiate(template, customContentContainer);
        if (content.Object.HasRect)
        {
            content.Rect.LocalPosition = Vector3.Zero;
            if (popupMargin > 0) content.Rect.SetSizeDeltaY(ScreenManager.safeAreaCanvasHeight - popupMargin);
        }
        content.popup = this;
        if (popupParam != null) content.InitWithParam(popupParam);
        customContentContainer.Active = true;
        return this;
    }

    public PopupCustomContentBase<GeneralPopup>? GetCustomContent() =>
        customContentContainer.GetBelow<PopupCustomContentBase<GeneralPopup>>(inactive: false);

    public GeneralPopup SetButtonSetting(GeneralPopupButtonSetting buttonSetting)
    {
        if (!Enum.IsDefined(buttonSetting))
        {
            Debug.LogError("指定したbuttonSettingが見つかりません");
            return this;
        }
        var hasCancel = buttonSetting == GeneralPopupButtonSetting.OkAndCancel;
        cancelButton.Object.Active = hasCancel;
        okButton.Object.Active = buttonSetting is not (GeneralPopupButtonSetting.None or GeneralPopupButtonSetting.OnlyTopRightClose);
        rightTopClose.Object.Active = buttonSetting is GeneralPopupButtonSetting.OkAndTopRightClose or GeneralPopupButtonSetting.OnlyTopRightClose;
        okButton.Rect.LocalPosition = okButton.Rect.LocalPosition with { X = hasCancel ? _buttonPositionXRight : _buttonPositionXCenter };
        // Without buttons their row belongs to the messages.
        var messages = scrollRect.Rect;
        messages.OffsetMin = messages.OffsetMin with { Y = okButton.Object.Active ? ButtonRowHeight : -messages.OffsetMax.Y };
        return this;
    }

    public GeneralPopup SetOkButtonText(string text)
    {
        okButton.text = text;
        return this;
    }

    public GeneralPopup SetCancelButtonText(string text)
    {
        cancelButton.text = text;
        return this;
    }

    public GeneralPopup SetOkButtonInteractable(bool isInteractable)
    {
        okButton.SetInteractable(isInteractable);
        return this;
    }

    public bool IsOkButtonActive() => okButton.Object.Active;

    public bool IsCancelButtonActive() => cancelButton.Object.Active;

    public GeneralPopup SetParent(GeneralPopupParent parent)
    {
        Object.SetParent(parent switch
        {
            GeneralPopupParent.UnderShield => manager.underShieldTrans,
            GeneralPopupParent.OverShield => manager.overShieldTrans,
            _ => throw new ArgumentException("Unknown GeneralPopupParent"),
        });
        return this;
    }

    public GeneralPopup SetOffset(Vector2 offset)
    {
        root.AnchoredPosition = offset;
        return this;
    }

    public GeneralPopup SetOffsetX(float offsetX) => SetOffset(root.AnchoredPosition with { X = offsetX });

    public GeneralPopup SetOffsetY(float offsetY) => SetOffset(root.AnchoredPosition with { Y = offsetY });

    public GeneralPopup SetSize(Vector2 size)
    {
        root.Size = size;
        return this;
    }

    public GeneralPopup SetWidth(float width) => SetSize(root.Size with { X = width });

    public GeneralPopup SetHeight(float height) => SetSize(root.Size with { Y = height });

    public Vector2 GetSize() => root.Size;

    public GeneralPopup SetRemoveAfterSceneRootPopup(bool flag)
    {
        isRemoveAfterSceneRootPopup = flag;
        return this;
    }

    public GeneralPopup SetBackKeyDisable(bool flag)
    {
        isBackKeyDisable = flag;
        return this;
    }

    public GeneralPopup BringToFrontmost()
    {
        Object.MoveToFront();
        return this;
    }

    public GeneralPopup SendToBackmost()
    {
        Object.MoveToBack();
        return this;
    }

    /// <summary>Between the shade and the frame, over the whole screen; it goes with the popup.</summary>
    public void PutBehind(SceneObject decoration)
    {
        decoration.SetParent(Object);
        decoration.SiblingIndex = root.Object.SiblingIndex;
    }

    GeneralPopup ShowTitle()
    {
        titleContainer.Active = true;
        FitTitle();
        return this;
    }

    /// <summary>A title that is longer than the popup is wide is squeezed.</summary>
    void FitTitle()
    {
        Layout.Now(titlePartsRoot);
        var room = root.Width - (rightTopClose.Object.Active ? BesideClose : TitleMargin);
        titlePartsRoot.LocalScale = new Vector3(MathF.Min(1, room / titlePartsRoot.Width), 1, 1);
    }

    GeneralPopup AddMessage(GeneralPopupMessageBase template, string text, object? messageParam)
    {
        var message = SceneObject.Instantiate(template, messageContentContainer.Object);
        message.Rect.LocalPosition = Vector3.Zero;
        message.Setup(text, messageParam);
        messageList.Add(message);
        return this;
    }
}
