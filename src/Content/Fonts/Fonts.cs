using System.Text.Unicode;
using static System.Text.Unicode.UnicodeRanges;

namespace Content;

/// <summary>The game's letters.</summary>
public static class Fonts
{
    private const float FALLBACK_SCALE = 0.9f; // the round letters are small for their size

    /// <summary>Round Latin letters, and plain ones for all other scripts. Texts without a font of their own use it.</summary>
    public static readonly Asset<Font> Regular = new(Font.DEFAULT_PATH, () => new Font(
    [
        new FontFace(() => Open("Baloo2")),
        Fallback("NotoSans", UnicodeRange.Create('\u0080', '\u052F'), UnicodeRange.Create('\u1E00', '\u2BFF')),
        Fallback("NotoSansArabic", Arabic, ArabicSupplement, ArabicPresentationFormsA, ArabicPresentationFormsB),
        Fallback("NotoSansHebrew", Hebrew, AlphabeticPresentationForms),
        Fallback("NotoSansThai", Thai),
        Fallback("NotoSansKR", HangulSyllables, HangulJamo, HangulCompatibilityJamo),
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
    private static FontFace HanFace(string family) => Fallback(
        family, UnicodeRange.Create('\u2000', '\u9FFF'), CjkCompatibilityIdeographs, CjkCompatibilityForms,
        HalfwidthandFullwidthForms);

    private static FontFace Fallback(string family, params UnicodeRange[] scripts) =>
        new(() => Open(family), scripts) { Scale = FALLBACK_SCALE };

    private static Stream Open(string family) =>
        typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{family}_600SemiBold.ttf")!;
}
