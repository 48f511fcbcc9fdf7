using System.Globalization;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

public sealed class GachaTopScene : UnbuiltScene, ILinkTarget
{
    /// <summary>The text lists gachas: the first that is open now.</summary>
    public static object ReadLink(string? text, object? from)
    {
        var known = (text ?? "").Split('?')
            .Select(part => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? GachaData.Get(id) : null)
            .OfType<GachaData>().ToList();
        if (known.Find(gacha => gacha.IsOpen(DateTimeUtil.Now)) is { } open) return new Param(open.id, HalvoSceneChanger.From, from, false);
        throw known.Count > 0
            ? new HalvoSceneChangeException("対象のガチャは開催期間が終了しました。", HalvoSceneChanger.Ended)
            : new HalvoSceneChangeException("ガチャの指定に誤りがあります。", "エラー");
    }

    public sealed record Param(int gachaId, string fromScene, object? fromSceneParam, bool notFetchUserGachaDraw);
}
