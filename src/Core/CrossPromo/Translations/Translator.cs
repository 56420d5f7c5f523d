namespace Framework.Core;

/// <summary>
/// Finds texts about other games of the family in the child's language. They come from the web host, so that they can change without an
/// update of the game. A text that the language lacks is taken from a default table.
/// </summary>
public class Translator : DataAsset
{
    public const string RESOURCE_NAME = "Translator";

    public string DefaultTranslationFile = ""; // the default table's file name in each folder, such as "default.json"
    public string[] TranslationFolders = []; // on the web host. If several have the same text, the last one counts
    public ScriptableFileClient? FileClient;
    public ScriptableFileClient? DevelopmentFileClient; // used instead by development builds

    // Each table has the texts of one language, filled up from the default table.
    private readonly Dictionary<SystemLanguage, Dictionary<string, string>> _loadedTables = [];
    private readonly Dictionary<SystemLanguage, Task<Dictionary<string, string>>> _tablesBeingLoaded = [];

    // Null before the first language is loaded. If this has failed, or has given an empty table, the next call loads it again, and with it
    // the table of the language.
    private Task<Dictionary<string, string>>? _defaultTable;

    private IFileClient Client => (Platform.Current.IsDevelopment ? DevelopmentFileClient : FileClient)!;

    /// <summary>Whether the default table is loaded. A host that is in trouble may have sent an empty one, which doesn't count.</summary>
    private bool HasDefaults => _defaultTable is { IsCompletedSuccessfully: true, Result.Count: > 0 };

    /// <summary>Finds a text in a language.</summary>
    /// <param name="cancellation">Stops only this call. The table goes on loading, because others may wait for it as well.</param>
    /// <returns>Null if no table has the text.</returns>
    /// <exception cref="InternetNotReachableException">The texts aren't on the device, and there is no connection.</exception>
    public async Task<string?> GetTranslationAsync(SystemLanguage language, string key, CancellationToken cancellation = default)
    {
        Dictionary<string, string> table = await GetTableAsync(language);
        cancellation.ThrowIfCancellationRequested();
        return table.GetValueOrDefault(key);
    }

    /// <summary>Loads the texts of a language before they are needed.</summary>
    /// <returns>False if there is no connection.</returns>
    public async Task<bool> PreloadLanguageAsync(SystemLanguage language)
    {
        try
        {
            await GetTableAsync(language);
            return true;
        }
        catch (InternetNotReachableException)
        {
            Log.Warning($"Could not fetch translations for {language} because there is no connection!");
            return false;
        }
    }

    /// <summary>Loads the texts of a language anew, and fills them up from the default table.</summary>
    /// <param name="cancellation">Stops only the loading of the language's own texts.</param>
    public async Task<Dictionary<string, string>> InitializeAsync(SystemLanguage language, CancellationToken cancellation = default)
    {
        bool hasFailed = _defaultTable is { IsCompleted: true } && !HasDefaults;
        if (_defaultTable is null || hasFailed) _defaultTable = GetFallbackData(CancellationToken.None);
        var table = new Dictionary<string, string>(await _defaultTable);
        await AddFromFoldersAsync(table, $"{language}.json", cancellation);
        return table;
    }

    /// <summary>Loads the default table.</summary>
    public async Task<Dictionary<string, string>> GetFallbackData(CancellationToken cancellation)
    {
        var table = new Dictionary<string, string>();
        await AddFromFoldersAsync(table, DefaultTranslationFile, cancellation);
        return table;
    }

    private async Task<Dictionary<string, string>> GetTableAsync(SystemLanguage language)
    {
        if (_loadedTables.TryGetValue(language, out var loadedTable)) return loadedTable;
        if (_tablesBeingLoaded.TryGetValue(language, out var tableBeingLoaded)) return await tableBeingLoaded;

        Task<Dictionary<string, string>> loading = InitializeAsync(language);
        _tablesBeingLoaded[language] = loading;
        try
        {
            Dictionary<string, string> table = await loading;
            if (HasDefaults) _loadedTables[language] = table;
            return table;
        }
        finally
        {
            _tablesBeingLoaded.Remove(language);
        }
    }

    /// <summary>Loads a file of the same name from each folder, and adds its texts to a table.</summary>
    private async Task AddFromFoldersAsync(Dictionary<string, string> table, string file, CancellationToken cancellation)
    {
        foreach (string folder in TranslationFolders)
        {
            var data = await Client.LoadObjectFromJsonAsync<TranslationData>($"{folder.Trim(' ')}/{file}", cancellation);
            foreach (TranslationEntry entry in data?.Entries ?? [])
            {
                if (entry.Key is not null) table[entry.Key] = entry.Translation ?? "";
            }
        }
    }
}
