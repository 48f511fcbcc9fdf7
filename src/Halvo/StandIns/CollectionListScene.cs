using System;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CollectionListScene : UnbuiltScene, ILinkTarget
{
    /// <summary>Whoever has not seen the collection's explanation begins at its top.</summary>
    public static Type? ComesAfter => MyUserData.LoadFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Collection) ? null : typeof(CollectionTopScene);

    public static object ReadLink(string? text, object? from)
    {
        var collection = CollectionData.GetById(HalvoSceneChanger.ReadNumber(text, "コレクション"))
            ?? throw new HalvoSceneChangeException("指定されたコレクションは存在しません。", "エラー");
        return collection.IsOpen(DateTimeUtil.Now)
            ? new Param(collection.id, HalvoSceneChanger.From, from)
            : throw new HalvoSceneChangeException("対象のコレクションの交換は終了しています。", HalvoSceneChanger.Ended);
    }

    public sealed record Param(long collectionId, string fromScene, object? fromSceneParam);
}
