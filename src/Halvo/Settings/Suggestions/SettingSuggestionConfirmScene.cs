/*
 * Shows subjects and text once more and posts them when the player confirms. Only a successful
 * call leads on to the thanks; after a failure the page stays, and the player can confirm again.
 */
using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed class SettingSuggestionConfirmScene : SettingPage
{
    [Layout] Text categoryText = null!;
    [Layout] Text bodyText = null!;

    SettingSuggestionConfirmSceneParam param = null!;

    protected override string HeaderKey => nameof(SettingSupportScene);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // The page can't work without its param: another type fails at this cast.
        param = (SettingSuggestionConfirmSceneParam)sceneParam;
        // The text field also serves as the measure for line breaks, and the finished text then
        // replaces the trial one.
        categoryText.Value = SettingSuggestionInputScene.BuildCategoryText(param.categoryList, categoryText);
        bodyText.Value = param.text;
    }

    [Layout]
    void OnClickConfirmButton() => Services.Get<InquiryService>().Post(param.categoryList, param.text, ct).OnCompleted(call =>
    {
        if (call.Success) Open<SettingSuggestionCompleteScene>(sceneManager, popupEffect);
    });
}

public sealed record SettingSuggestionConfirmSceneParam(List<Inquiry.Category> categoryList, string text);
