using System.Text;
using System.Text.RegularExpressions;

namespace LanguageLocalization;

/// <summary>Puts a text that is read from the right into the order in which it is drawn, from the left.</summary>
public static partial class DisplayOrder
{
    // Lines are taken from the right: broken between its words, a Latin name would have its last word on the first line.
    private const char NO_BREAK = '\u00A0';

    private const string BRACKETS = "()[]{}<>«»"; // in pairs

    private const string LATIN = @"A-Za-z\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u024F";
    private const string DIGIT = @"0-9\u0660-\u0669";
    private const string RIGHT_TO_LEFT = @"\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFF";

    private const string LATIN_WORDS = $"[{LATIN}](?:[^{RIGHT_TO_LEFT}]*[{LATIN}0-9])?"; // with all that stands between them
    private const string NUMBER = $"[$€£]?[{DIGIT}]+(?:[.,:/-][{DIGIT}]+)*%?"; // such as $1.25, 7:30 or 50%
    private const string CHARACTER = @"[\uD800-\uDBFF]?.";

    /// <summary>Each line turned round, but for its numbers and Latin words.</summary>
    public static string Of(string text) => string.Join('\n', text.Split('\n').Select(OfLine));

    public static bool ReadsFromTheRight(string text) => RightToLeftLetter.IsMatch(text);

    [GeneratedRegex($"[{RIGHT_TO_LEFT}]")]
    private static partial Regex RightToLeftLetter { get; }

    [GeneratedRegex($"{LATIN_WORDS}|{NUMBER}|{CHARACTER}")]
    private static partial Regex Runs { get; }

    private static string OfLine(string line)
    {
        var shown = new StringBuilder(line.Length);
        foreach (Match run in Runs.Matches(line).Reverse())
        {
            if (run.Length == 1 && BRACKETS.IndexOf(run.Value[0]) is >= 0 and var bracket) shown.Append(BRACKETS[bracket ^ 1]);
            else shown.Append(run.Value.Length > 1 ? run.Value.Replace(' ', NO_BREAK) : run.Value);
        }
        return shown.ToString();
    }
}
