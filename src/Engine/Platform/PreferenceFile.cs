using System.Buffers;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Keeps texts and whole numbers with their keys in a JSON file, for <see cref="Preferences"/>. Errors of the disk are only logged, so that
/// the game plays on.
/// </summary>
internal sealed class PreferenceFile
{
    private readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    private readonly IFileSystem _files;
    private readonly string _path;
    private readonly bool _isReadOnly; // true if the file exists but couldn't be read

    public PreferenceFile(IFileSystem files, string path)
    {
        _files = files;
        _path = path;
        try
        {
            if (files.FileExists(path)) ReadOrSetAside();
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            // The file must not be written either. Counters, for example, start at 0 in this run, and would replace the real counts.
            _isReadOnly = true;
            Log.Error($"The preferences in {path} cannot be opened, so those of this run are not kept: {error.Message}");
        }
    }

    /// <summary>The value with that key: a text, an int, or null if there is none. Setting it writes the file.</summary>
    public object? this[string key]
    {
        get => _values.GetValueOrDefault(key);
        set
        {
            if (Equals(this[key], value)) return;
            if (value is null) _values.Remove(key);
            else _values[key] = value;
            if (!_isReadOnly) Write();
        }
    }

    /// <summary>Reads the file. If its content is damaged, renames it, so that a new file can take its place.</summary>
    private void ReadOrSetAside()
    {
        try
        {
            Read();
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException)
        {
            _files.Move(_path, _path + ".old");
            Log.Warning($"The preferences in {_path} are damaged, are set aside and start afresh: {damage.Message}");
        }
    }

    private void Read()
    {
        using var document = JsonDocument.Parse(_files.ReadWhole(_path));
        foreach (JsonProperty entry in document.RootElement.EnumerateObject())
        {
            JsonElement value = entry.Value;
            if (value.ValueKind == JsonValueKind.String) _values[entry.Name] = value.GetString()!;
            else if (value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number)) _values[entry.Name] = number;
        }
    }

    private void Write()
    {
        try
        {
            _files.WriteWhole(_path, ToJson());
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Error($"The preferences cannot be written to {_path}: {error.Message}");
        }
    }

    private ReadOnlySpan<byte> ToJson()
    {
        var bytes = new ArrayBufferWriter<byte>();
        using var json = new Utf8JsonWriter(bytes, new JsonWriterOptions { Indented = true });
        json.WriteStartObject();
        foreach (var (key, value) in _values)
        {
            if (value is int number) json.WriteNumber(key, number);
            else json.WriteString(key, (string)value);
        }
        json.WriteEndObject();
        json.Flush();
        return bytes.WrittenSpan;
    }
}
