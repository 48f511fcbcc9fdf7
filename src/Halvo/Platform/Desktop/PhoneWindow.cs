using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>A small window in place of what the phone's system would ask. It lies above the game and its shields.</summary>
public sealed class PhoneWindow : Component, IUiComponent
{
    const double OpenDuration = 0.18;
    const double CloseDuration = 0.11;

    [Layout] UiRect body = null!;
    [Layout] CanvasGroup group = null!;
    [Layout] Text title = null!;
    [Layout] Text headline = null!;
    [Layout] Text message = null!;
    [Layout] Image icon = null!;
    [Layout] GenericButton yesButton = null!;
    [Layout] GenericButton noButton = null!;
    [Layout] GenericButton otherButton = null!;

    Action<PhoneAnswer>? answer;

    /// <summary>For what the player writes; hidden unless asked for.</summary>
    [Layout] public InputField Input { get; private set; } = null!;

    /// <param name="question">What the window shows.</param>
    /// <param name="answer">Told exactly once, unless the window is destroyed before.</param>
    public static PhoneWindow Open(PhoneQuestion question, Action<PhoneAnswer> answer)
    {
        var window = SceneObject.Instantiate<PhoneWindow>(Layouts.Get("Platform/PhoneWindow") ?? throw new InvalidOperationException("The layouts are not open."));
        World.KeepAlive(window.Object);
        window.answer = answer;
        window.Show(question);
        return window;
    }

    public void Choose(PhoneAnswer chosen)
    {
        var told = answer;
        if (told == null) return;
        answer = null;
        group.Interactable = false;
        new Sequence().Append(body.ScaleTo(0.94f, CloseDuration).Ease(Ease.InQuad)).Join(group.FadeTo(0, CloseDuration)).Unscaled().OnEnd(Object.Destroy);
        told(chosen);
    }

    [Layout] void OnClickYes() => Choose(PhoneAnswer.Yes);

    [Layout] void OnClickNo() => Choose(PhoneAnswer.No);

    [Layout] void OnClickOther() => Choose(PhoneAnswer.Other);

    void Show(PhoneQuestion question)
    {
        title.Value = question.Title;
        headline.Value = question.Headline;
        message.Value = question.Message;
        icon.Sprite = question.Icon ?? icon.Sprite;
        yesButton.text = question.Yes;
        noButton.text = question.No;
        noButton.Object.Active = question.No != "";
        if (question.No == "") yesButton.Rect.X = 0;
        otherButton.text = question.Other;
        otherButton.Object.Active = question.Other != "";
        Input.Object.Active = question.Placeholder != "";
        if (Input.Object.Active) Input.Select();
        else body.Height -= Input.Rect.Height;
        if (Input.Placeholder is { } placeholder) placeholder.Object.Get<Text>()!.Value = question.Placeholder;
        Managers.Get<ButtonManager>().Resume();
        group.Alpha = 0;
        body.LocalScale = new(0.86f, 0.86f, 1);
        new Sequence().Append(body.ScaleTo(1.04f, OpenDuration * 0.6)).Join(group.FadeTo(1, 0.1)).Append(body.ScaleTo(1, OpenDuration * 0.4)).Unscaled();
    }
}
