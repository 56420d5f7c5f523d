namespace Engine;

/// <summary>Small settings by key, written at once and kept for as long as the game is installed.</summary>
public static class Preferences
{
    private static PreferenceFile? _file;

    private static PreferenceFile File =>
        _file ??= new(Platform.Current.Files, $"{Platform.Current.Folders.Root}/preferences.json");

    public static bool Has(string key) => File[key] is not null;

    public static string GetText(string key, string fallback = "") => File[key] as string ?? fallback;

    public static int GetInt(string key, int fallback = 0) => File[key] as int? ?? fallback;

    public static void SetText(string key, string value) => File[key] = value;

    public static void SetInt(string key, int value) => File[key] = value;

    public static void Delete(string key) => File[key] = null;

    [WhenGameEnds]
    private static void Reset() => _file = null;
}
