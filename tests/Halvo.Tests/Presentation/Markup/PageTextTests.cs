/*
 * Checks how the markup of a page becomes parts, how rich text typed by players is stripped, and
 * how marks in a source are replaced. Describe and Spans flatten the parts into one line, so that
 * each case is a plain comparison of strings. Capitals is a small replacer that makes the order of
 * replacement visible.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Xml;
using Xunit;

namespace Halvo.Tests.Presentation;

/// <summary>
/// A page that gives null or no parts at all is expected as null, as with unclosed tags or a
/// document type. An empty string is something else: one part whose text is empty, as from an empty
/// div.
/// </summary>
public class PageTextTests
{
    /// <summary>
    /// The colour expected around the bullet and text of a list that names none itself.
    /// </summary>
    const string White = "<color=#ffffff>", End = "</color>";

    /// <summary>What each part of a page becomes: text with size, align and targets, picture, or rows of links.</summary>
    [Theory]
    [InlineData("<p><div>Hello <a link='x'>here</a></div></p>", "Hello here [0+6 None][6+4 Website x]")]
    [InlineData("<p><div><a link='x' scene='S'>a</a><b scene='S' scene-param='1'>b</b></div></p>", "ab [0+1 Website x][1+1 Scene S 1]")]
    [InlineData("<p><div font-size='30' align='center'><s color='#FF0000'>ab</s>c</div></p>", "30 Center <color=#FF0000>ab</color>c [0+25 None][25+1 None]")]
    [InlineData("<p><div><s color='FF0000'>a</s><s color='red'>b</s><s color='!FF0000'>c</s></div></p>", "ab<color=#FF0000>c</color> [0+1 None][1+1 None][2+24 None]")]
    [InlineData("<p><div/></p>", "")]
    [InlineData("<p><padding value='2'/></p>", "24 \n\n")]
    [InlineData("<p><padding value='0'/><padding value='two'/><div>lost</div></p>", "24 ")]
    [InlineData("<p><img src='a.png' width='300' height='x'/><img/></p>", "a.png 300x Center")]
    [InlineData("<p><ul type-str='' style-position='inside'><li link='x'>a\r\nb</li>text</ul></p>", White + " " + End + White + "a\n\u3000b" + End + " -> x")]
    [InlineData("<p><ul color='#00FF00' style-color='#112233'><li>a</li></ul></p>", "<color=#112233>・</color><color=#00FF00>a</color>")]
    [InlineData("<p><link><a scene='S'>go</a><b>on</b></link></p>", "(go [0+2 Scene S ])(on [0+2 None])")]
    [InlineData("<p><link/><link><a/><b/><c/></link><div>a</div></p>", "a [0+1 None]")]
    [InlineData("<p><div>a</div><link>text</link><div>b</div></p>", "a [0+1 None]")]
    [InlineData("<p><div>&lt;b&gt;<![CDATA[&]]></div>tail<span>no</span></p>", "<b>& [0+3 None][3+1 None]")]
    [InlineData("<p><div><:name,1,2:></div></p>", "name [0+4 None]")]
    [InlineData("<p><div>a:></div></p>", null)]
    [InlineData("<p><div>a</div>", null)]
    [InlineData("<!DOCTYPE p [<!ENTITY a 'b'>]><p><div>&a;</div></p>", null)]
    public void Pages_become_parts(string page, string? expected) =>
        Assert.Equal(expected, XMLTransfer.ToRichText(page) is { Count: > 0 } parts ? string.Join('|', parts.Select(Describe)) : null);

    /// <summary>
    /// Writes only what departs from the default: the size if one is set, the alignment if it is
    /// not Left, the address if there is one. An unreadable height leaves nothing after the "x", as
    /// in "300x".
    /// </summary>
    static string Describe(XMLItemBaseParam part) => part switch
    {
        XMLTextItemParam text => string.Concat(text.fontSize is { } size ? size + " " : "", text.align == XMLTransfer.Align.Left ? "" : text.align + " ", text.text,
            string.IsNullOrEmpty(text.linkUrl) ? "" : " -> " + text.linkUrl, Spans(text.attributes)),
        XMLImageItemParam image => $"{image.imageUrl} {image.width}x{image.height} {image.align}",
        XMLLinkItemParam link => string.Concat(link.paramList.Select(row => $"({Describe(row)})")),
        _ => "?",
    };

    /// <summary>
    /// Start and length count the colour tags within the text as well: "ab" in red takes 15 + 2 + 8
    /// = 25 characters, so the "c" behind it starts at 25.
    /// </summary>
    static string Spans(IReadOnlyList<Attribute>? spans) => spans is not { Count: > 0 } ? "" : " " + string.Concat(spans.Select(span =>
        $"[{span.startIndex}+{span.length} {span.linkType}" + (span.linkType == Attribute.LinkType.Website ? " " + span.link : span.linkType == Attribute.LinkType.Scene ? $" {span.scene} {span.sceneParam}" : "") + "]"));

    /// <summary>
    /// Tags for size and quad are taken out only when well formed, with their closing tag; colour
    /// stays. "size=x" has no number, so that text is left as it is.
    /// </summary>
    [Theory]
    [InlineData("<size=30>a</size><color=#fff>b</color>", "a<color=#fff>b</color>")]
    [InlineData("<SIZE=30>a<size=x>", "<SIZE=30>a<size=x>")]
    [InlineData("a<quad material=1 size=20 x=0.1 y=0.1 width=0.5 height=.5 />b", "ab")]
    public void Letters_of_players_cannot_break_a_page(string typed, string kept) => Assert.Equal(kept, XMLTransfer.EscapeCanvasGUIRichTextTag(typed));

    /// <summary>Keys are written back in capitals, "none" has no value.</summary>
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<:a:> and <:a:>", "A and A")]
    [InlineData("<:x<:y:>:>", "XY")]
    [InlineData("<:none:><:b,1:>", "<:none:>B1")]
    [InlineData("<:a<:b:> text", "<:aB text")]
    public void Marks_are_replaced_from_the_inside(string source, string expected) => Assert.Equal(expected, new Capitals().Replace(source));

    /// <summary>
    /// The inner mark is replaced first and its result becomes part of the outer key:
    /// "&lt;:x&lt;:y:&gt;:&gt;" turns into "&lt;:xY:&gt;" and then "XY".
    /// </summary>
    sealed class Capitals : SourceReplacer
    {
        /// <summary>
        /// Null leaves the mark standing in the text; otherwise the arguments follow the key
        /// without commas, so "b,1" gives "B1".
        /// </summary>
        protected override string? GetValue(string key, IReadOnlyList<string> args) => key == "none" ? null : key.ToUpperInvariant() + string.Concat(args);
    }
}
