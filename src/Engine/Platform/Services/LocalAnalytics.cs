using System.Buffers;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Stands in for a service that collects statistics. It writes each event as a line of JSON into a file on this computer, and sends
/// nothing anywhere.
/// </summary>
/// <param name="isOnline">Tells whether the game counts as online. While it is offline, no events are written.</param>
public sealed class LocalAnalytics(IFileSystem files, string path, Func<bool> isOnline) : IAnalytics
{
    private const int MAX_FILE_BYTES = 1 << 20;

    public bool IsCollecting { get; set; }

    /// <summary>The result of <see cref="CheckAndFixDependenciesAsync"/>. Developers and tests can change it.</summary>
    public AnalyticsStatus Status { get; set; }

    /// <summary>Whether <see cref="CheckAndFixDependenciesAsync"/> ever ends. Developers and tests can change it.</summary>
    public bool CheckCompletes { get; set; } = true;

    /// <summary>An event was sent. The argument lists its name and its parameters.</summary>
    public event Action<string>? Sent;

    // This ends at once because the first room isn't shown before.
    public Task<AnalyticsStatus> CheckAndFixDependenciesAsync() =>
        CheckCompletes ? Task.FromResult(Status) : new TaskCompletionSource<AnalyticsStatus>().Task;

    public void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters)
    {
        if (!IsCollecting) return;
        var fields = new OrderedDictionary<string, object> { ["event"] = name };
        foreach (AnalyticsParameter parameter in parameters) fields[parameter.Name] = parameter.Value;
        Sent?.Invoke(string.Join(", ", fields.Select(field => $"{field.Key} {field.Value}")));

        if (!isOnline()) return;
        try
        {
            Append(ToJsonLine(fields));
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"The event '{name}' cannot be written to {path}: {error.Message}");
        }
    }

    private static ReadOnlySpan<byte> ToJsonLine(OrderedDictionary<string, object> fields)
    {
        var line = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(line))
        {
            writer.WriteStartObject();
            writer.WriteString("time", Time.LocalNow);
            foreach (var (name, value) in fields)
            {
                if (value is long number) writer.WriteNumber(name, number);
                else writer.WriteString(name, (string)value);
            }
            writer.WriteEndObject();
        }
        line.Write("\n"u8);
        return line.WrittenSpan;
    }

    /// <summary>Adds a line to the file. A file that has grown too large is emptied first.</summary>
    private void Append(ReadOnlySpan<byte> line)
    {
        using Stream file = files.FileExists(path) ? files.Open(path) : files.Create(path);
        if (file.Length > MAX_FILE_BYTES) file.SetLength(0);
        file.Seek(0, SeekOrigin.End);
        file.Write(line);
    }
}
