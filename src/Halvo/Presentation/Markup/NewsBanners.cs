using System.Linq;
using System.Numerics;
using System.Runtime.CompilerServices;
using Halvo.Models.Data;
using Halvo.Xml;

namespace Halvo;

/// <summary>The first picture of the page behind a news' banner. Each page is read once.</summary>
public static class NewsBanners
{
    static readonly ConditionalWeakTable<NewsData, XMLImageItemParam> Read = [];

    extension(NewsData news)
    {
        public string? bannerImageUrl => Find(news)?.imageUrl;

        /// <summary>Nothing when the page does not state both sides.</summary>
        public Vector2 bannerVector => Find(news) is { width: { } width, height: { } height } ? new Vector2(width, height) : default;

        public void ParseBannerXML()
        {
            Read.Remove(news);
            if (XMLTransfer.ToRichText(news.bannerLink).FirstOrDefault(item => item.itemType == XMLItemBaseParam.ItemType.Image) is XMLImageItemParam picture)
                Read.Add(news, picture);
        }
    }

    static XMLImageItemParam? Find(NewsData news)
    {
        if (!Read.TryGetValue(news, out var picture) && news.withBanner)
        {
            news.ParseBannerXML();
            Read.TryGetValue(news, out picture);
        }
        return picture;
    }
}
