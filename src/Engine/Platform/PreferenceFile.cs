using System.Buffers;
using System.Text.Json;

namespace Engine;

/// <summary>Texts and whole numbers by key, as one JSON object. Trouble with the disk is logged; the game plays on.</summary>
internal sealed class PreferenceFile
{
    private readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    private readonly IFileSystem _files;
    private readonly string _path;
    private readonly bool _isLeftAlone;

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
            // Merging later would not do: what this run sets is counted up from nothing, and would replace the true values.
            _isLeftAlone = true;
            Log.Error($"The preferences in {path} cannot be opened, so those of this run are not kept: {error.Message}");
        }
    }

    /// <summary>A text, an int, or null for no value.</summary>
    public object? this[string key]
    {
        get => _values.GetValueOrDefault(key);
        set
        {
            if (Equals(this[key], value)) return;
            if (value is null) _values.Remove(key);
            else _values[key] = value;
            if (!_isLeftAlone) Write();
        }
    }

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
            if (entry.Value.ValueKind == JsonValueKind.String) _values[entry.Name] = entry.Value.GetString()!;
            else if (entry.Value.ValueKind == JsonValueKind.Number && entry.Value.TryGetInt32(out var number))
                _values[entry.Name] = number;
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
