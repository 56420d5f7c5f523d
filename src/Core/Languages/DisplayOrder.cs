using System.Text;
using System.Text.RegularExpressions;

namespace LanguageLocalization;

/// <summary>
/// Reverses Arabic and Hebrew texts, which are read from right to left. The game draws all texts from left to right. Numbers and Latin
/// words within these texts are not reversed.
/// </summary>
public static partial class DisplayOrder
{
    // Stands between Latin words instead of a blank, so that no line ends there. The reversed text is broken into lines from its right end,
    // so the second of two such words would come onto the line above the first.
    private const char NO_BREAK_SPACE = '\u00A0';

    // Ranges of characters, for the patterns below.
    private const string LATIN = @"A-Za-z\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u024F";
    private const string DIGIT = @"0-9\u0660-\u0669";
    private const string RIGHT_TO_LEFT = @"\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFF";

    // From a Latin letter up to the last one before the next Arabic or Hebrew letter, such as "Mia & Leo 2".
    private const string LATIN_WORDS = $"[{LATIN}](?:[^{RIGHT_TO_LEFT}]*[{LATIN}0-9])?";
    private const string NUMBER = $"[$€£]?[{DIGIT}]+(?:[.,:/-][{DIGIT}]+)*%?"; // such as $1.25, 7:30 or 50%
    private const string CHARACTER = @"[\uD800-\uDBFF]?."; // one character, which may consist of two halves

    /// <summary>
    /// Returns an Arabic or Hebrew text in the order in which it has to be drawn. Don't pass others: they would be reversed, too.
    /// </summary>
    public static string Arrange(string text) => string.Join('\n', text.Split('\n').Select(ArrangeLine));

    /// <summary>Returns whether a text has any Arabic or Hebrew letter.</summary>
    public static bool ReadsFromTheRight(string text) => RightToLeftLetter.IsMatch(text);

    [GeneratedRegex($"[{RIGHT_TO_LEFT}]")]
    private static partial Regex RightToLeftLetter { get; }

    /// <summary>Matches the parts of a line that stay as they are when the line is reversed.</summary>
    [GeneratedRegex($"{LATIN_WORDS}|{NUMBER}|{CHARACTER}")]
    private static partial Regex Part { get; }

    private static string ArrangeLine(string line)
    {
        var arranged = new StringBuilder(line.Length);
        foreach (Match part in Part.Matches(line).Reverse())
        {
            bool isOneCharacter = part.Length == 1; // and so may be a bracket
            if (isOneCharacter) arranged.Append(MirrorBracket(part.Value[0]));
            else arranged.Append(part.Value.Replace(' ', NO_BREAK_SPACE));
        }
        return arranged.ToString();
    }

    /// <summary>
    /// Returns the other bracket of a pair, because what opened a bracket closes it when the line is reversed. Any other character stays as
    /// it is.
    /// </summary>
    private static char MirrorBracket(char character) => character switch
    {
        '(' => ')',
        ')' => '(',
        '[' => ']',
        ']' => '[',
        '{' => '}',
        '}' => '{',
        '<' => '>',
        '>' => '<',
        '«' => '»',
        '»' => '«',
        _ => character,
    };
}
