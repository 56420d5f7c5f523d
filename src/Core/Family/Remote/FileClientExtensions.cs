using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Framework.Core;

/// <summary>
/// Makes objects, pictures and bundles of the files that a client fetches. What is damaged is dropped, to be fetched again.
/// </summary>
public static class FileClientExtensions
{
    private const int MAX_DOCUMENT_BYTES = 4 << 20;
    private const int LOGGED_LETTERS = 500;

    /// <summary>The file as an object; none if there is no such file, or if it cannot be parsed, which is logged.</summary>
    /// <remarks>It may end on a worker thread; who awaits it on the main thread goes on there all the same.</remarks>
    /// <param name="trySync">Reads it at once, on the thread that asked.</param>
    public static async Task<T?> LoadObjectFromJsonAsync<T>(
        this IFileClient client, string key, CancellationToken cancellation = default, bool trySync = false) where T : class
    {
        IFileSystem files = Platform.Current.Files;
        SynchronizationContext? start = SynchronizationContext.Current;
        string? path = await client.GetFileAsync(new GetFileParameters(key), cancellation).ConfigureAwait(false);
        if (string.IsNullOrEmpty(path)) return null;
        if (!trySync && start is not null && SynchronizationContext.Current == start) await new HopToThreadPoolAwaitable();

        cancellation.ThrowIfCancellationRequested();
        string text = Read(files, path);
        cancellation.ThrowIfCancellationRequested();
        try
        {
            return Json.Read<T>(WithoutEmptyEntries(text));
        }
        catch (JsonException damage)
        {
            string shown = text.Length <= LOGGED_LETTERS ? text : $"{text[..LOGGED_LETTERS]}…";
            Log.Error($"Failed to parse json at location:{key} value: {shown} exception : {damage}");
            await client.DropFile(key, path).ConfigureAwait(false);
            return null;
        }
    }

    /// <summary>The file as a picture, named after its key; none if there is no such file.</summary>
    /// <remarks>Once the token is cancelled no picture comes any more, so nobody has to clear one away.</remarks>
    /// <param name="nonReadable">Code will not ask for its pixels.</param>
    /// <exception cref="FormatException">It is no picture, or a damaged one.</exception>
    public static Task<Texture2D?> CreateTextureFromKeyAsync(
        this IFileClient client, string key, bool nonReadable, CancellationToken cancellation = default) =>
        client.LoadAsync(key, path => Texture2D.FromFileAsync(path, isReadable: !nonReadable, cancellation), cancellation);

    /// <summary>The file as a bundle of templates, named after its key; none if there is no such file.</summary>
    /// <exception cref="FormatException">It is no bundle, or a damaged one.</exception>
    public static Task<AssetBundle?> LoadBundleFromKeyAsync(
        this IFileClient client, string key, CancellationToken cancellation = default) =>
        client.LoadAsync(key, path => AssetBundle.FromFileAsync(path, cancellation), cancellation);

    private static async Task<T?> LoadAsync<T>(
        this IFileClient client, string key, Func<string, Task<T>> load, CancellationToken cancellation) where T : Object
    {
        ArgumentNullException.ThrowIfNull(key);
        string? path = await client.GetFileAsync(new GetFileParameters(key), cancellation);
        cancellation.ThrowIfCancellationRequested();
        if (string.IsNullOrEmpty(path)) return null;
        try
        {
            T loaded = await load(path);
            loaded.Name = key;
            return loaded;
        }
        catch (FormatException)
        {
            await client.DropFile(key, path);
            throw;
        }
    }

    private static string Read(IFileSystem files, string path)
    {
        using Stream file = files.OpenRead(path);
        var text = new byte[Math.Min(file.Length, MAX_DOCUMENT_BYTES)]; // cut short, it does not parse
        file.ReadExactly(text);
        return Encoding.UTF8.GetString(text);
    }

    // Nobody who goes through a document's lists expects a null in them.
    private static string WithoutEmptyEntries(string text)
    {
        if (!text.Contains("null")) return text;
        var strictness = new JsonDocumentOptions { AllowTrailingCommas = true, AllowDuplicateProperties = false };
        if (JsonNode.Parse(text.TrimStart('\uFEFF'), documentOptions: strictness) is not { } document) return text;
        Clean(document);
        return document.ToJsonString();

        static void Clean(JsonNode? node)
        {
            if (node is JsonObject record) foreach (var (_, value) in record) Clean(value);
            if (node is not JsonArray list) return;
            list.RemoveAll(entry => entry is null);
            foreach (JsonNode? entry in list) Clean(entry);
        }
    }
}
