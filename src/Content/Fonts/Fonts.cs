using System.Text.Unicode;
using static System.Text.Unicode.UnicodeRanges;

namespace Content;

/// <summary>The game's letters.</summary>
public static class Fonts
{
    /// <summary>Round Latin letters, and plain ones for all other scripts. Texts without a font of their own use it.</summary>
    public static readonly Asset<Font> Regular = new(Font.DEFAULT_PATH, () => new Font(
    [
        Face("Baloo2"),
        Face("NotoSans", UnicodeRange.Create('\u0080', '\u052F'), UnicodeRange.Create('\u1E00', '\u2BFF')),
        Face("NotoSansArabic", Arabic, ArabicSupplement, ArabicPresentationFormsA, ArabicPresentationFormsB),
        Face("NotoSansHebrew", Hebrew, AlphabeticPresentationForms),
        Face("NotoSansThai", Thai),
        Face("NotoSansKR", HangulSyllables, HangulJamo, HangulCompatibilityJamo),
        .. HanFamilies(Platform.Current.Language).Select(HanFace),
    ]));

    // Japanese and the two Chinese scripts share thousands of characters but draw them differently: the reader's comes first.
    private static string[] HanFamilies(SystemLanguage language) => language switch
    {
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified => ["NotoSansSC", "NotoSansTC", "NotoSansJP"],
        SystemLanguage.ChineseTraditional => ["NotoSansTC", "NotoSansSC", "NotoSansJP"],
        _ => ["NotoSansJP", "NotoSansSC", "NotoSansTC"],
    };

    // They have the arrows, stars and notes as well.
    private static FontFace HanFace(string family) => Face(
        family, UnicodeRange.Create('\u2000', '\u9FFF'), CjkCompatibilityIdeographs, CjkCompatibilityForms,
        HalfwidthandFullwidthForms);

    private static FontFace Face(string family, params UnicodeRange[] scripts) =>
        new(() => typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{family}_600SemiBold.ttf")!, scripts);
}
