using System.Buffers;

namespace Engine;

/// <summary>Where a line of Japanese or Latin text may end.</summary>
static class LineBreaks
{
    static readonly SearchValues<char> neverFirst = SearchValues.Create(
        ")]}>,.:;!?%\u2019\u201d\u2030\u2026\u2025"
        + "、。，．・：；？！゛゜´｀¨ヽヾゝゞ々ー〜～」』）】〉》〕］｝〗〙〟｠»℃％‼⁇⁈⁉"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶｧｨｩｪｫｬｭｮｯｰ｡｣､･ﾞﾟ");

    static readonly SearchValues<char> neverLast = SearchValues.Create("([{<\u2018\u201c「『（【〈《〔［｛〖〘〝｟«￥＄£$#＃@");

    /// <summary>Kana that end a phrase when another kind of letter follows: particles, and endings before a noun.</summary>
    static readonly SearchValues<char> phraseEnds = SearchValues.Create("はがをにでとものへやてただなばらるうくすつむぶぐぬずねよ");

    static readonly SearchValues<char> pauses = SearchValues.Create("、。，．・：；？！…―」』）】》〉〕］〜～?!,.");

    public static bool IsBlank(char c) => c is ' ' or '\t' or '\u3000';

    /// <summary>Characters that show nothing and take no room.</summary>
    public static bool IsInvisible(char c) => c is '\r' or '\ufeff' or '\u2060' or (>= '\u200b' and <= '\u200f') or (>= '\ufe00' and <= '\ufe0f') or (< ' ' and not ('\n' or '\t'));

    public static bool Allowed(char before, char after)
    {
        if (IsBlank(after)) return false;
        if (IsBlank(before)) return true;
        if (neverFirst.Contains(after) || neverLast.Contains(before)) return false;
        if (IsWide(before) || IsWide(after)) return true;
        return before is '-' or '/' && char.IsLetter(after);
    }

    /// <summary>Whether a reader would pause at an allowed break: elsewhere it may part a word.</summary>
    public static bool EndsPhrase(char before, char after) =>
        before is 'を' || IsBlank(before) || pauses.Contains(before) || neverLast.Contains(after) || phraseEnds.Contains(before) && after is not (>= '\u3040' and <= '\u309f');

    /// <summary>Ideographs, kana, hangul, full-width forms and pictures: a line may end between any two.</summary>
    static bool IsWide(char c) => c is (>= '\u1100' and <= '\u115f') or (>= '\u2190' and <= '\u27bf') or (>= '\u2e80' and <= '\ufaff') or (>= '\uff00' and <= '\uffef');
}
