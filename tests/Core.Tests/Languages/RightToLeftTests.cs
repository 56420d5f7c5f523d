using System.Text;
using LanguageLocalization;

namespace Core.Tests;

/// <summary>
/// The game draws texts from left to right, character by character. So Arabic letters must be joined beforehand, and Arabic and Hebrew
/// lines reversed.
/// </summary>
public class RightToLeftTests
{
    [Theory]
    [InlineData("\u0628\u064A\u062A", "\uFE91\uFEF4\uFE96")] // the forms for the start, the middle and the end of a word
    [InlineData("\u062F\u0627\u0631", "\uFEA9\uFE8D\uFEAD")] // none of these letters joins the next one
    [InlineData("\u0633\u0644\u0627\u0645", "\uFEB3\uFEFC\uFEE1")] // lam and alef become one
    [InlineData("\u0644\u064E\u0623", "\uFEF7\u064E")] // also with a vowel mark between them
    [InlineData("\u0628\u064E\u0628 12", "\uFE91\u064E\uFE90 12")] // marks and digits stay
    [InlineData("\u0634\u064A\u0621 \u0628\u0640", "\uFEB7\uFEF2\uFE80 \uFE91\u0640")] // hamza never joins, tatweel does
    public void Arabic_letters_join(string typed, string joined) => Assert.Equal(joined, ArabicLetters.Join(typed));

    [Fact]
    public void Every_form_stands_for_its_own_letter()
    {
        for (char letter = '\u0621'; letter <= '\u064A'; letter++)
        {
            string everyPosition = $"{letter} {letter}\u0628{letter}\u0628{letter}"; // alone, and at the start, the middle and the end
            string joined = ArabicLetters.Join(everyPosition);
            Assert.Equal(everyPosition, joined.Normalize(NormalizationForm.FormKC)); // turns joined forms back into plain letters
        }
    }

    // Here 'a', 'b' and 'c' stand for Hebrew letters, because editors show these in reverse order.
    [Theory]
    [InlineData("ab c.", ".c ba")]
    [InlineData("ab 100 c", "c 100 ba")]
    [InlineData("ab 1.25, 50%!", "!50% ,1.25 ba")]
    [InlineData("ab OUR HOME 2 c HOME.", ".HOME c OUR\u00A0HOME\u00A02 ba")]
    [InlineData("a (bc) {0}", "{0} (cb) a")]
    [InlineData("ab\nbc", "ba\ncb")]
    public void Lines_are_turned_round_but_not_their_numbers_and_Latin_words(string typed, string shown)
    {
        Assert.Equal(Hebrew(shown), DisplayOrder.Arrange(Hebrew(typed)));

        static string Hebrew(string text) => text.Replace('a', '\u05D0').Replace('b', '\u05D1').Replace('c', '\u05D2');
    }
}
