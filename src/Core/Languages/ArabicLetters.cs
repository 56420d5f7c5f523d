using System.Globalization;
using System.Text;

namespace LanguageLocalization;

/// <summary>
/// Joins the letters of Arabic texts. An Arabic letter has up to four forms: one that stands alone, and others that are joined to the
/// letter before it, after it, or both. Unicode has a character for each form. The game draws exactly the characters that it is given, so
/// they must be the right forms.
/// </summary>
public static class ArabicLetters
{
    private const char FIRST_LETTER = '\u0621'; // of all letters without a form
    private const char FIRST_FORM = '\uFE80'; // of the first letter

    // How many forms each letter has, in Unicode's order of the letters. A letter with one form is never joined. With two forms, it can
    // only be joined to the letter before it, and with four also to the one after it. The zeros are no letters.
    private const string FORM_COUNTS = "122224242444442222444444440000004444444224";

    // The forms of a letter follow each other: alone, joined to the letter before it, joined to the letter after it, joined to both.
    private const int JOINED_TO_PREVIOUS = 1;
    private const int JOINED_TO_NEXT = 2;

    // The letters lam and alef are written as one character if they follow each other. There are four kinds of alef. Each has two such
    // characters, which follow each other: alone, and joined to the letter before it.
    private const char LAM = '\u0644';
    private const string ALEFS = "\u0622\u0623\u0625\u0627"; // in the order of these characters
    private const char FIRST_LAM_WITH_ALEF = '\uFEF5';
    private const int FORMS_OF_LAM_WITH_ALEF = 2;

    private const char TATWEEL = '\u0640'; // a line that makes a word longer, and is joined to both sides

    private static readonly char[] _firstForms = FindFirstForms();

    /// <summary>Returns a text with its letters joined. Their order, vowel marks and digits stay as they are.</summary>
    public static string Join(string text)
    {
        var joined = new StringBuilder(text.Length);
        int writtenAlef = -1; // the place of an alef that was written together with its lam
        for (int i = 0; i < text.Length; i++)
        {
            if (i == writtenAlef) continue;
            char letter = text[i];
            int nextPlace = FindNeighbour(text, i, step: 1);
            char previous = CharacterAt(text, FindNeighbour(text, i, step: -1));
            char next = CharacterAt(text, nextPlace);

            int form = CanJoinNext(previous) && CanJoinPrevious(letter) ? JOINED_TO_PREVIOUS : 0;
            int alef = ALEFS.IndexOf(next);
            if (letter == LAM && alef >= 0)
            {
                joined.Append((char)(FIRST_LAM_WITH_ALEF + alef * FORMS_OF_LAM_WITH_ALEF + form));
                writtenAlef = nextPlace;
                continue;
            }

            if (CanJoinNext(letter) && CanJoinPrevious(next)) form += JOINED_TO_NEXT;
            bool hasForms = CountForms(letter) > 0;
            joined.Append(hasForms ? (char)(_firstForms[letter - FIRST_LETTER] + form) : letter);
        }
        return joined.ToString();
    }

    /// <summary>Returns the character of each letter that stands alone.</summary>
    private static char[] FindFirstForms()
    {
        var firstForms = new char[FORM_COUNTS.Length];
        int form = FIRST_FORM;
        for (int letter = 0; letter < firstForms.Length; letter++)
        {
            firstForms[letter] = (char)form;
            form += FORM_COUNTS[letter] - '0';
        }
        return firstForms;
    }

    private static int CountForms(char letter)
    {
        int index = letter - FIRST_LETTER;
        return index >= 0 && index < FORM_COUNTS.Length ? FORM_COUNTS[index] - '0' : 0;
    }

    private static bool CanJoinPrevious(char letter) => CountForms(letter) >= 2 || letter == TATWEEL;

    private static bool CanJoinNext(char letter) => CountForms(letter) == 4 || letter == TATWEEL;

    private static char CharacterAt(string text, int index) => index >= 0 && index < text.Length ? text[index] : ' ';

    /// <summary>
    /// Returns the place of the next or previous character. Vowel marks are skipped, because letters are joined across them.
    /// </summary>
    private static int FindNeighbour(string text, int index, int step)
    {
        do index += step;
        while (char.GetUnicodeCategory(CharacterAt(text, index)) == UnicodeCategory.NonSpacingMark);
        return index;
    }
}
