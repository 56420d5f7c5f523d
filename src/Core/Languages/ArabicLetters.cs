using System.Globalization;
using System.Text;

namespace LanguageLocalization;

/// <summary>Gives each Arabic letter the form that joins it to its neighbours. Vowel marks and digits stay as they are.</summary>
public static class ArabicLetters
{
    private const char FIRST_LETTER = '\u0621';
    private const char FIRST_FORM = '\uFE80';
    private const char TATWEEL = '\u0640';
    private const char LAM = '\u0644';
    private const char FIRST_LAM_ALEF = '\uFEF5';
    private const string ALEFS = "\u0622\u0623\u0625\u0627"; // in the order of their ligatures, which have two forms each

    // How many forms each letter from the first on has: 1 never joins, 2 joins the letter before it, 4 also the one after.
    // Unicode lists them in this order, each letter's as isolated, final, initial, medial.
    private const string FORM_COUNTS = "122224242444442222444444440000004444444224";
    private const int FINAL = 1;
    private const int INITIAL = 2;

    private static readonly char[] _isolatedForms =
        [.. FORM_COUNTS.Select((_, letter) => (char)(FIRST_FORM + FORM_COUNTS.Take(letter).Sum(count => count - '0')))];

    /// <summary>The text in the same order, with its letters joined.</summary>
    public static string Join(string text)
    {
        var joined = new StringBuilder(text.Length);
        int taken = -1; // an alef that went into a ligature
        for (int i = 0; i < text.Length; i++)
        {
            if (i == taken) continue;
            char letter = text[i];
            int next = Neighbour(text, i, +1);
            char before = At(text, Neighbour(text, i, -1));
            char after = At(text, next);
            int form = JoinsOnward(before) && JoinsBack(letter) ? FINAL : 0;

            if (letter == LAM && ALEFS.IndexOf(after) is >= 0 and var alef)
            {
                joined.Append((char)(FIRST_LAM_ALEF + 2 * alef + form));
                taken = next;
                continue;
            }
            if (JoinsOnward(letter) && JoinsBack(after)) form += INITIAL;
            joined.Append(FormCount(letter) > 0 ? (char)(_isolatedForms[letter - FIRST_LETTER] + form) : letter);
        }
        return joined.ToString();
    }

    private static int FormCount(char letter) =>
        letter >= FIRST_LETTER && letter - FIRST_LETTER < FORM_COUNTS.Length ? FORM_COUNTS[letter - FIRST_LETTER] - '0' : 0;

    private static bool JoinsBack(char letter) => FormCount(letter) >= 2 || letter == TATWEEL;

    private static bool JoinsOnward(char letter) => FormCount(letter) == 4 || letter == TATWEEL;

    private static char At(string text, int index) => index >= 0 && index < text.Length ? text[index] : ' ';

    // Letters join across their vowel marks.
    private static int Neighbour(string text, int index, int step)
    {
        do index += step;
        while (char.GetUnicodeCategory(At(text, index)) == UnicodeCategory.NonSpacingMark);
        return index;
    }
}
