namespace Framework.Core;

/// <summary>Downloads a file into a stream, and reports the progress.</summary>
public sealed class StreamDownloader
{
    private const int BUFFER_BYTES = 64 << 10; // 64 KB

    private readonly Stream _stream;

    public StreamDownloader(Stream stream)
    {
        ArgumentNullException.ThrowIfNull(stream);
        _stream = stream;
    }

    /// <summary>Is raised each time that a part of the file has arrived.</summary>
    public event ProgressDelegate? Progress;

    /// <summary>Downloads a file, and waits until all of it is written.</summary>
    /// <param name="limit">How many bytes the file may have. A faulty host might send bytes without end.</param>
    /// <exception cref="IOException">The host reports an error, the file is too large, or the connection breaks.</exception>
    public async Task DownloadAsync(IWebTransport web, string url, long limit, CancellationToken cancellation)
    {
        using WebResponse response = await web.GetAsync(url, cancellation).ConfigureAwait(false);
        if (!response.IsSuccess) throw new IOException($"{url} answers with status {response.Status}.");
        long announcedLength = response.Length ?? 0;

        var buffer = new byte[BUFFER_BYTES];
        long received = 0;
        while (true)
        {
            int length = await response.ReadAsync(buffer, cancellation).ConfigureAwait(false);
            if (length == 0) break;
            received += length;
            if (received > limit || announcedLength > limit) throw new IOException($"{url} is larger than {limit} bytes.");
            _stream.Write(buffer.AsSpan(0, length));
            ReportProgress(received, announcedLength);
        }
        Progress = null;
    }

    private void ReportProgress(long received, long announcedLength)
    {
        try
        {
            Progress?.Invoke((ulong)received, (ulong)announcedLength);
        }
        catch (Exception failure)
        {
            Log.Exception(failure); // a fault in a listener must not stop the download
        }
    }
}
