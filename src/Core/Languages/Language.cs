namespace LanguageLocalization;

/// <summary>The languages that the game speaks. The numbers are saved.</summary>
public enum Language
{
    English, German, Spanish, Russian, Japanese, Korean, SimplifiedChinese, TraditionalChinese, Arabic, Danish, Dutch,
    Finnish, French, Hebrew, Indonesian, Italian, Norwegian, Portuguese, Romanian, Swedish, Turkish,
}
