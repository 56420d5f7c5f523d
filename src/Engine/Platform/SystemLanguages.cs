using System.Globalization;
using static Engine.SystemLanguage;

namespace Engine;

/// <summary>Finds the <see cref="SystemLanguage"/> to which a computer is set.</summary>
public static class SystemLanguages
{
    public static SystemLanguage OfThisComputer => Of(CultureInfo.CurrentUICulture);

    /// <summary>Returns the language of a culture such as "pt-BR". Only for Chinese, the country matters.</summary>
    public static SystemLanguage Of(CultureInfo culture)
    {
        string[] tags = culture.Name.Split('-');
        return tags[0] switch
        {
            "af" => Afrikaans,
            "ar" => Arabic,
            "eu" => Basque,
            "be" => Belarusian,
            "bg" => Bulgarian,
            "ca" => Catalan,
            "cs" => Czech,
            "da" => Danish,
            "nl" => Dutch,
            "en" => English,
            "et" => Estonian,
            "fo" => Faroese,
            "fi" => Finnish,
            "fr" => French,
            "de" => German,
            "el" => Greek,
            "he" => Hebrew,
            "hu" => Hungarian,
            "is" => Icelandic,
            "id" => Indonesian,
            "it" => Italian,
            "ja" => Japanese,
            "ko" => Korean,
            "lv" => Latvian,
            "lt" => Lithuanian,
            "no" or "nb" or "nn" => Norwegian,
            "pl" => Polish,
            "pt" => Portuguese,
            "ro" => Romanian,
            "ru" => Russian,
            "sr" or "hr" or "bs" => SerboCroatian,
            "sk" => Slovak,
            "sl" => Slovenian,
            "es" => Spanish,
            "sv" => Swedish,
            "th" => Thai,
            "tr" => Turkish,
            "uk" => Ukrainian,
            "vi" => Vietnamese,
            "zh" => ChineseOf(tags),
            _ => Unknown,
        };
    }

    // The second tag is the script, as in "zh-Hant-HK", or otherwise the country, as in "zh-TW".
    private static SystemLanguage ChineseOf(string[] tags) => tags.ElementAtOrDefault(1) switch
    {
        null => Chinese,
        "Hant" or "TW" or "HK" or "MO" => ChineseTraditional,
        _ => ChineseSimplified,
    };
}
