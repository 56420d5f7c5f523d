namespace LanguageLocalization;

/// <summary>The languages in which the game can be shown. Their numbers are saved, so a new one goes to the end.</summary>
public enum Language
{
    English, German, Spanish, Russian, Japanese, Korean, SimplifiedChinese, TraditionalChinese, Arabic, Danish, Dutch,
    Finnish, French, Hebrew, Indonesian, Italian, Norwegian, Portuguese, Romanian, Swedish, Turkish,
}
