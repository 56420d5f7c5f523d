namespace Framework.Core;

/// <summary>The promotion's texts, which the host can change without a new game: each language's are laid over a default table.</summary>
public class Translator : DataAsset
{
    public const string RESOURCE_NAME = "Translator";

    public string DefaultTranslationFile = "";
    public string[] TranslationFolders = []; // what a later one says counts
    public ScriptableFileClient? FileClient;
    public ScriptableFileClient? DevelopmentFileClient; // of development builds

    private readonly Dictionary<SystemLanguage, Dictionary<string, string>> _translationDatas = [];
    private readonly Dictionary<SystemLanguage, Task<Dictionary<string, string>>> _initTasks = [];
    private Task<Dictionary<string, string>>? _getFallback;

    private IFileClient Client => (Platform.Current.IsDevelopment ? DevelopmentFileClient : FileClient)!;

    // A host in trouble may have sent none: whoever asks next tries again.
    private bool HasDefaults => _getFallback is { IsCompletedSuccessfully: true, Result.Count: > 0 };

    /// <summary>None for a key that no table has.</summary>
    /// <exception cref="InternetNotReachableException"/>
    public async Task<string?> GetTranslationAsync(SystemLanguage language, string key, CancellationToken cancellation = default)
    {
        Dictionary<string, string> table = await GetTableAsync(language);
        cancellation.ThrowIfCancellationRequested();
        return table.GetValueOrDefault(key);
    }

    /// <summary>Whether the language's table is here. Without a connection it is not.</summary>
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

    public async Task<Dictionary<string, string>> InitializeAsync(SystemLanguage language, CancellationToken cancellation = default)
    {
        if (_getFallback is null || (_getFallback.IsCompleted && !HasDefaults)) _getFallback = GetFallbackData(default);
        var table = new Dictionary<string, string>(await _getFallback);
        await AddFromFoldersAsync(table, $"{language}.json", cancellation);
        return table;
    }

    public async Task<Dictionary<string, string>> GetFallbackData(CancellationToken cancellation)
    {
        var table = new Dictionary<string, string>();
        await AddFromFoldersAsync(table, DefaultTranslationFile, cancellation);
        return table;
    }

    private async Task<Dictionary<string, string>> GetTableAsync(SystemLanguage language)
    {
        if (_translationDatas.TryGetValue(language, out var known)) return known;
        if (_initTasks.TryGetValue(language, out var running)) return await running;
        Task<Dictionary<string, string>> loading = _initTasks[language] = InitializeAsync(language);
        try
        {
            Dictionary<string, string> table = await loading;
            if (HasDefaults) _translationDatas[language] = table;
            return table;
        }
        finally
        {
            _initTasks.Remove(language);
        }
    }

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
