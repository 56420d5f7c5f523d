using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Support;

/// <summary>
/// A web server on this computer that answers as a test wants: slowly, with half of a file, with errors, without end, or not at all.
/// </summary>
public sealed class WebServer : IDisposable
{
    // An endless answer ends after 100 MB, which is more than any client should read.
    private const int PIECE_BYTES = 1 << 20;
    private const int MAX_PIECES = 100;

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _end = new();
    private int _requestsInWork;

    public WebServer()
    {
        _listener.Start();
        _ = ListenAsync();
    }

    public enum Answer { Whole, Half, Endless, Silence, Error }

    public string Address => $"http://{_listener.LocalEndpoint}";

    /// <summary>The files of the server, by their paths without the first "/".</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    /// <summary>How the server answers requests for some files, by their paths. All others are sent whole.</summary>
    public ConcurrentDictionary<string, Answer> Faults { get; } = [];

    /// <summary>How long the server waits before it answers a request.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>The paths that were asked for.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>The greatest number of requests that were in work at the same time.</summary>
    public int MostAtOnce { get; private set; }

    public void Dispose()
    {
        _end.Cancel();
        _listener.Dispose();
    }

    private async Task ListenAsync()
    {
        try
        {
            while (true) _ = ServeAsync(await _listener.AcceptTcpClientAsync(_end.Token));
        }
        catch (Exception end) when (end is OperationCanceledException or SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private async Task ServeAsync(TcpClient client)
    {
        using (client)
        {
            try
            {
                NetworkStream stream = client.GetStream();
                using var reader = new StreamReader(stream, leaveOpen: true);
                string request = await reader.ReadLineAsync(_end.Token) ?? "";
                string path = request.Split(' ').ElementAtOrDefault(1)?.TrimStart('/') ?? "";
                while (await reader.ReadLineAsync(_end.Token) is { Length: > 0 }) { } // skips the headers
                Requests.Enqueue(path);
                lock (Requests) MostAtOnce = Math.Max(MostAtOnce, ++_requestsInWork);
                try
                {
                    await Task.Delay(Delay, _end.Token);
                    await AnswerAsync(stream, path);
                }
                finally
                {
                    lock (Requests) _requestsInWork--;
                }
            }
            catch (Exception end) when (end is OperationCanceledException or IOException)
            {
                // The client has heard enough, or the test is over.
            }
        }
    }

    private async Task AnswerAsync(Stream stream, string path)
    {
        byte[]? file = Files.GetValueOrDefault(path);
        Answer answer = file is null ? Answer.Error : Faults.GetValueOrDefault(path);
        if (answer == Answer.Silence) await Task.Delay(Timeout.Infinite, _end.Token);

        string status = answer == Answer.Error ? "503 Service Unavailable" : "200 OK";
        string length = answer == Answer.Endless ? "" : $"Content-Length: {file?.Length ?? 0}\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\n{length}Connection: close\r\n\r\n"), _end.Token);
        if (answer == Answer.Endless)
        {
            var piece = new byte[PIECE_BYTES];
            for (int i = 0; i < MAX_PIECES; i++) await stream.WriteAsync(piece, _end.Token);
        }
        else if (file is not null)
        {
            await stream.WriteAsync(file.AsMemory(0, answer == Answer.Half ? file.Length / 2 : file.Length), _end.Token);
        }
    }
}
