using System.Text;

namespace Engine;

/// <summary>A run of letters that stands on one line, measured in font sizes.</summary>
internal readonly record struct TextLine(int Start, int End, float Width, float Scale);

/// <summary>Cuts a text into lines: at line breaks, after blanks and hyphens, and between Chinese and Japanese letters.</summary>
internal static class LineBreaker
{
    private const string NEVER_FIRST = "、。，．：；！？）」』】〉》ー…・々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?.,:;)";
    private const string NEVER_LAST = "（「『【〈《(";
    private const float TOLERANCE = 1e-3f; // a box made exactly as wide as its text must hold it

    /// <returns>False if a word was wider than a line and had to be cut.</returns>
    public static bool Break(ReadOnlySpan<Letter> letters, float width, List<TextLine> lines)
    {
        lines.Clear();
        var wordsAreWhole = true;
        for (int start = 0, end; start <= letters.Length; start = end + 1)
        {
            end = start;
            while (end < letters.Length && letters[end].Character.Value != '\n') end++;
            wordsAreWhole &= BreakParagraph(letters, start, end, width + TOLERANCE, lines);
        }
        return wordsAreWhole;
    }

    // Arabic and Hebrew arrive in display order, so their first words are the last letters: lines are taken from the end.
    private static bool BreakParagraph(ReadOnlySpan<Letter> letters, int start, int end, float width, List<TextLine> lines)
    {
        var backwards = ReadsFromTheRight(letters[start..end]);
        var wordsAreWhole = true;
        do
        {
            var count = CountFitting(letters[start..end], width, backwards, ref wordsAreWhole);
            if (backwards)
            {
                var first = end - count;
                while (first < end && letters[first].IsBlank) first++;
                lines.Add(Measure(letters, first, end));
                end -= count;
                while (end > start && letters[end - 1].IsBlank) end--;
            }
            else
            {
                var last = start + count;
                while (last > start && letters[last - 1].IsBlank) last--;
                lines.Add(Measure(letters, start, last));
                start += count;
            }
        }
        while (start < end);
        return wordsAreWhole;
    }

    private static int CountFitting(ReadOnlySpan<Letter> letters, float width, bool backwards, ref bool wordsAreWhole)
    {
        var lastChance = 0;
        for (var count = 0; count < letters.Length; count++)
        {
            var index = backwards ? letters.Length - 1 - count : count;
            Letter letter = letters[index];
            width -= letter.Advance;
            if (count == 0 || letter.IsBlank || letter.Advance == 0) continue;
            if (MayBreakBetween(letters[backwards ? index + 1 : index - 1], letter)) lastChance = count;
            if (width >= 0) continue;
            wordsAreWhole &= lastChance > 0;
            return lastChance > 0 ? lastChance : count;
        }
        return letters.Length;
    }

    private static bool MayBreakBetween(in Letter before, in Letter after)
    {
        if (IsOneOf(NEVER_FIRST, after) || IsOneOf(NEVER_LAST, before)) return false;
        return before.IsBlank || before.Character.Value == '-' || IsWrittenWithoutBlanks(before) || IsWrittenWithoutBlanks(after);
    }

    private static bool IsOneOf(string characters, in Letter letter) =>
        letter.Character.IsBmp && characters.Contains((char)letter.Character.Value);

    private static bool IsWrittenWithoutBlanks(in Letter letter) =>
        letter.Character.Value is >= 0x3000 and <= 0x30FF or >= 0x3400 and <= 0x9FFF or >= 0xFF00 and <= 0xFFEF;

    private static bool IsArabicOrHebrew(in Letter letter) =>
        letter.Character.Value is >= 0x0590 and <= 0x06FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC;

    private static bool ReadsFromTheRight(ReadOnlySpan<Letter> letters)
    {
        var lead = 0;
        foreach (Letter letter in letters)
        {
            if (IsArabicOrHebrew(letter)) lead += 2; // so that a Latin name in a short sentence doesn't outvote it
            else if (Rune.IsLetter(letter.Character)) lead--;
        }
        return lead > 0;
    }

    private static TextLine Measure(ReadOnlySpan<Letter> letters, int start, int end)
    {
        float width = 0;
        float scale = start == end ? 1 : 0;
        foreach (Letter letter in letters[start..end])
        {
            width += letter.Advance;
            scale = Math.Max(scale, letter.Scale);
        }
        return new TextLine(start, end, width, scale);
    }
}
