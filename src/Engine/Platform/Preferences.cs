namespace Engine;

/// <summary>
/// Small settings that are kept for as long as the game is installed: each is a text or a whole number with a key. Every change is
/// written to disk at once.
/// </summary>
public static class Preferences
{
    private static PreferenceFile? _file; // null until a setting is first used, and again after the game has ended

    private static PreferenceFile File =>
        _file ??= new(Platform.Current.Files, $"{Platform.Current.Folders.Root}/preferences.json");

    public static bool Has(string key) => File[key] is not null;

    /// <summary>Returns the text with that key, or the fallback if there is none or if it is a number.</summary>
    public static string GetText(string key, string fallback = "") => File[key] as string ?? fallback;

    /// <summary>Returns the number with that key, or the fallback if there is none or if it is a text.</summary>
    public static int GetInt(string key, int fallback = 0) => File[key] as int? ?? fallback;

    public static void SetText(string key, string value) => File[key] = value;

    public static void SetInt(string key, int value) => File[key] = value;

    public static void Delete(string key) => File[key] = null;

    [WhenGameEnds]
    private static void Reset() => _file = null;
}
