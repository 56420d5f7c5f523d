using System.Buffers;
using System.Text.Json;

namespace Engine;

/// <summary>Keeps the events on this computer: each is a line of JSON in a file that nobody sends anywhere.</summary>
/// <param name="isOnline">A game that stays offline keeps none.</param>
public sealed class LocalAnalytics(IFileSystem files, string path, Func<bool> isOnline) : IAnalytics
{
    private const int MAX_BYTES = 1 << 20;

    public bool IsCollecting { get; set; }

    /// <summary>What the check finds; to be set by hand.</summary>
    public AnalyticsStatus Status { get; set; }

    /// <summary>Whether the check ever ends; to be set by hand.</summary>
    public bool CheckCompletes { get; set; } = true;

    /// <summary>What an event says.</summary>
    public event Action<string>? Sent;

    /// <summary>Ends at once: the first room waits for it.</summary>
    public Task<AnalyticsStatus> CheckAndFixDependenciesAsync() =>
        CheckCompletes ? Task.FromResult(Status) : new TaskCompletionSource<AnalyticsStatus>().Task;

    public void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters)
    {
        if (!IsCollecting) return;
        var said = new OrderedDictionary<string, object> { ["event"] = name };
        foreach (AnalyticsParameter parameter in parameters) said[parameter.Name] = parameter.Value;
        Sent?.Invoke(string.Join(", ", said.Select(each => $"{each.Key} {each.Value}")));
        if (!isOnline()) return;
        try
        {
            Append(LineOf(said));
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"The event '{name}' cannot be written to {path}: {error.Message}");
        }
    }

    private static ReadOnlySpan<byte> LineOf(OrderedDictionary<string, object> said)
    {
        var line = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(line))
        {
            writer.WriteStartObject();
            writer.WriteString("time", Time.LocalNow);
            foreach (var (name, value) in said)
            {
                if (value is long number) writer.WriteNumber(name, number);
                else writer.WriteString(name, (string)value);
            }
            writer.WriteEndObject();
        }
        line.Write("\n"u8);
        return line.WrittenSpan;
    }

    private void Append(ReadOnlySpan<byte> line)
    {
        using Stream file = files.FileExists(path) ? files.Open(path) : files.Create(path);
        if (file.Length > MAX_BYTES) file.SetLength(0);
        file.Seek(0, SeekOrigin.End);
        file.Write(line);
    }
}
