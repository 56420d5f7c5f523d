using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Framework.Core;

/// <summary>
/// Fetches files of a web host and turns them into objects, pictures and templates. If the local copy of a file is damaged, it is deleted,
/// and the file is downloaded again when it is next needed.
/// </summary>
public static class FileClientExtensions
{
    private const int MAX_DOCUMENT_BYTES = 4 << 20; // 4 MB
    private const int MAX_LOGGED_CHARACTERS = 500; // of a damaged document

    /// <summary>Reads a JSON document into an object.</summary>
    /// <remarks>A method that awaits this on the main thread goes on there, even if the document was read on a worker thread.</remarks>
    /// <param name="trySync">
    /// Whether the document may be read on the calling thread, if its local copy is there already. Otherwise, a worker thread reads it.
    /// </param>
    /// <returns>Null if the host has no such file, or if the document is damaged, which is logged.</returns>
    public static async Task<T?> LoadObjectFromJsonAsync<T>(
        this IFileClient client, string key, CancellationToken cancellation = default, bool trySync = false) where T : class
    {
        IFileSystem files = Platform.Current.Files; // not after the wait, when the game may have ended
        SynchronizationContext? caller = SynchronizationContext.Current;
        string? path = await client.GetFileAsync(new GetFileParameters(key), cancellation).ConfigureAwait(false);
        if (string.IsNullOrEmpty(path)) return null;

        // If there was nothing to wait for, this still runs on the caller's thread. Reading a long document would hold that thread up.
        bool isStillOnCallersThread = caller is not null && SynchronizationContext.Current == caller;
        if (isStillOnCallersThread && !trySync) await new HopToThreadPoolAwaitable();

        cancellation.ThrowIfCancellationRequested();
        string text = ReadText(files, path);
        cancellation.ThrowIfCancellationRequested();
        try
        {
            return Json.Read<T>(RemoveNullsFromLists(text));
        }
        catch (JsonException damage)
        {
            string shown = text.Length <= MAX_LOGGED_CHARACTERS ? text : $"{text[..MAX_LOGGED_CHARACTERS]}…";
            Log.Error($"Failed to parse json at location:{key} value: {shown} exception : {damage}");
            await client.DropFile(key, path).ConfigureAwait(false);
            return null;
        }
    }

    /// <summary>Loads a picture and names it after its key. Returns null if the host has no such file.</summary>
    /// <remarks>If the token is cancelled, this returns no picture, so callers needn't destroy one that comes too late.</remarks>
    /// <param name="nonReadable">Whether the game never reads the picture's pixels.</param>
    /// <exception cref="FormatException">The file is damaged or isn't a picture.</exception>
    public static Task<Texture2D?> CreateTextureFromKeyAsync(
        this IFileClient client, string key, bool nonReadable, CancellationToken cancellation = default) =>
        client.LoadAsync(key, path => Texture2D.FromFileAsync(path, isReadable: !nonReadable, cancellation), cancellation);

    /// <summary>Loads a bundle of templates and names it after its key. Returns null if the host has no such file.</summary>
    /// <exception cref="FormatException">The file is damaged or isn't a bundle.</exception>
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

    /// <summary>Reads a document. One that is too long is cut off, and then counts as damaged because it can't be parsed.</summary>
    private static string ReadText(IFileSystem files, string path)
    {
        using Stream file = files.OpenRead(path);
        var text = new byte[Math.Min(file.Length, MAX_DOCUMENT_BYTES)];
        file.ReadExactly(text);
        return Encoding.UTF8.GetString(text);
    }

    /// <summary>
    /// Removes each null that is an entry of a list in a JSON text. <see cref="Json.Read{T}"/> would put them into lists that must not
    /// contain any.
    /// </summary>
    private static string RemoveNullsFromLists(string text)
    {
        if (!text.Contains("null")) return text;
        const char BYTE_ORDER_MARK = '\uFEFF'; // some editors put it before a text
        var options = new JsonDocumentOptions { AllowTrailingCommas = true, AllowDuplicateProperties = false };
        JsonNode? document = JsonNode.Parse(text.TrimStart(BYTE_ORDER_MARK), documentOptions: options);
        if (document is null) return text;
        RemoveNullsBelow(document);
        return document.ToJsonString();
    }

    private static void RemoveNullsBelow(JsonNode? node)
    {
        if (node is JsonObject record)
        {
            foreach ((_, JsonNode? value) in record) RemoveNullsBelow(value);
        }
        else if (node is JsonArray list)
        {
            list.RemoveAll(entry => entry is null);
            foreach (JsonNode? entry in list) RemoveNullsBelow(entry);
        }
    }
}
