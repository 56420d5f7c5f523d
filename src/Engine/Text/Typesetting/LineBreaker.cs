using System.Text;

namespace Engine;

/// <summary>Letters that stand on one line.</summary>
/// <param name="Start">The number of the first letter.</param>
/// <param name="End">The number after that of the last letter.</param>
/// <param name="Width">As a multiple of the font size.</param>
/// <param name="Scale">That of the largest letter, which decides how tall the line is.</param>
internal readonly record struct TextLine(int Start, int End, float Width, float Scale);

/// <summary>
/// Breaks a text into lines: at line breaks, after blanks and hyphens, and between Chinese and Japanese letters, which are written without
/// blanks. A word that is wider than a line is cut.
/// </summary>
internal static class LineBreaker
{
    private const string NEVER_AT_LINE_START = "、。，．：；！？）」』】〉》ー…・々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?.,:;)";
    private const string NEVER_AT_LINE_END = "（「『【〈《(";
    private const float TOLERANCE = 1e-3f; // so that a text fits a box of exactly its own width, in spite of rounding

    /// <param name="width">The longest width of a line, as a multiple of the font size.</param>
    /// <param name="lines">Is emptied, and filled with at least one line.</param>
    /// <returns>False if a word had to be cut.</returns>
    public static bool Break(ReadOnlySpan<Letter> letters, float width, List<TextLine> lines)
    {
        lines.Clear();
        bool wordsAreWhole = true;
        int start = 0;
        while (start <= letters.Length)
        {
            int end = start;
            while (end < letters.Length && letters[end].Character.Value != '\n') end++;
            wordsAreWhole &= BreakParagraph(letters, start, end, width + TOLERANCE, lines);
            start = end + 1;
        }
        return wordsAreWhole;
    }

    private static bool BreakParagraph(ReadOnlySpan<Letter> letters, int start, int end, float width, List<TextLine> lines)
    {
        // The game's texts in Arabic and Hebrew arrive reversed: in the order in which they are drawn, from left to right. So their last
        // letters are those that are read first, and belong on the first line.
        bool isRightToLeft = IsRightToLeft(letters[start..end]);
        bool wordsAreWhole = true;
        do
        {
            var (count, isWordCut) = CountFitting(letters[start..end], width, isRightToLeft);
            if (isWordCut) wordsAreWhole = false;
            lines.Add(isRightToLeft ? TakeFromEnd(letters, ref end, count) : TakeFromStart(letters, ref start, count));
        }
        while (start < end);
        return wordsAreWhole;
    }

    /// <summary>Returns a line of the next letters, without the blanks at its end, and moves the start behind them.</summary>
    private static TextLine TakeFromStart(ReadOnlySpan<Letter> letters, ref int start, int count)
    {
        int lineStart = start;
        int lineEnd = start + count;
        while (lineEnd > lineStart && letters[lineEnd - 1].IsBlank) lineEnd--;
        start += count;
        return Measure(letters, lineStart, lineEnd);
    }

    /// <summary>Returns a line of the last letters, without the blanks at its left end, and moves the end to their left.</summary>
    private static TextLine TakeFromEnd(ReadOnlySpan<Letter> letters, ref int end, int count)
    {
        int lineStart = end - count;
        int lineEnd = end;
        while (lineStart < lineEnd && letters[lineStart].IsBlank) lineStart++;
        end -= count;
        return Measure(letters, lineStart, lineEnd);
    }

    /// <summary>Counts the letters that go onto the next line, in the order in which they are read.</summary>
    /// <returns>The number of letters, and whether the line ends within a word, because that is wider than a line.</returns>
    private static (int Count, bool IsWordCut) CountFitting(ReadOnlySpan<Letter> letters, float width, bool isRightToLeft)
    {
        float widthLeft = width;
        int countAtLastBreak = 0; // the most letters after which the line may end, of those looked at so far
        for (int count = 0; count < letters.Length; count++)
        {
            int index = isRightToLeft ? letters.Length - 1 - count : count;
            Letter letter = letters[index];
            widthLeft -= letter.Advance;
            // A line has at least one letter. Blanks may stick out, and accents, which have no width, stay with their letter.
            if (count == 0 || letter.IsBlank || letter.Advance == 0) continue;

            ref readonly Letter previous = ref letters[isRightToLeft ? index + 1 : index - 1];
            if (MayBreakBetween(previous, letter)) countAtLastBreak = count;
            if (widthLeft >= 0) continue;
            return countAtLastBreak > 0 ? (countAtLastBreak, false) : (count, true);
        }
        return (letters.Length, false);
    }

    private static bool MayBreakBetween(in Letter before, in Letter after)
    {
        if (IsOneOf(NEVER_AT_LINE_START, after) || IsOneOf(NEVER_AT_LINE_END, before)) return false;
        return before.IsBlank || before.Character.Value == '-' || IsChineseOrJapanese(before) || IsChineseOrJapanese(after);
    }

    private static bool IsOneOf(string characters, in Letter letter) =>
        letter.Character.IsBmp && characters.Contains((char)letter.Character.Value);

    // Punctuation, Hiragana and Katakana; Chinese characters; letters and punctuation of full width.
    private static bool IsChineseOrJapanese(in Letter letter) =>
        letter.Character.Value is >= 0x3000 and <= 0x30FF or >= 0x3400 and <= 0x9FFF or >= 0xFF00 and <= 0xFFEF;

    // The letters of both scripts; and in the other two ranges, the forms that they have in joined or pointed writing.
    private static bool IsArabicOrHebrew(in Letter letter) =>
        letter.Character.Value is >= 0x0590 and <= 0x06FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC;

    private static bool IsRightToLeft(ReadOnlySpan<Letter> letters)
    {
        int balance = 0;
        foreach (Letter letter in letters)
        {
            if (IsArabicOrHebrew(letter)) balance += 2; // counts twice, since a short sentence may contain a long Latin name
            else if (Rune.IsLetter(letter.Character)) balance--;
        }
        return balance > 0;
    }

    private static TextLine Measure(ReadOnlySpan<Letter> letters, int start, int end)
    {
        float width = 0;
        float scale = start == end ? 1 : 0; // an empty line is as tall as one of normal letters
        foreach (Letter letter in letters[start..end])
        {
            width += letter.Advance;
            scale = Math.Max(scale, letter.Scale);
        }
        return new TextLine(start, end, width, scale);
    }
}
