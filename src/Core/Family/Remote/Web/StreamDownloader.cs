namespace Framework.Core;

/// <summary>Writes a download into a stream, and tells how far it is.</summary>
public sealed class StreamDownloader
{
    private const int PIECE_BYTES = 64 << 10;

    private readonly Stream _stream;
    private ulong _contentLength;

    public StreamDownloader(Stream stream)
    {
        ArgumentNullException.ThrowIfNull(stream);
        _stream = stream;
    }

    public event ProgressDelegate? Progress;

    /// <summary>Ends when the whole file is written.</summary>
    /// <param name="limit">The most bytes that are taken. A file may have no end.</param>
    /// <exception cref="IOException">The host sends an error, nothing, too much, or only a part.</exception>
    public async Task DownloadAsync(IWebTransport web, string url, long limit, CancellationToken cancellation)
    {
        using WebResponse response = await web.GetAsync(url, cancellation).ConfigureAwait(false);
        if (!response.IsSuccess) throw new IOException($"{url} answers with status {response.Status}.");
        _contentLength = (ulong)(response.Length ?? 0);

        var piece = new byte[PIECE_BYTES];
        long received = 0;
        while (await response.ReadAsync(piece, cancellation).ConfigureAwait(false) is var length and > 0)
        {
            received += length;
            if (Math.Max(received, response.Length ?? 0) > limit) throw new IOException($"{url} is larger than {limit} bytes.");
            _stream.Write(piece.AsSpan(0, length));
            Tell((ulong)received);
        }
        Progress = null;
    }

    private void Tell(ulong received)
    {
        try
        {
            Progress?.Invoke(received, _contentLength);
        }
        catch (Exception failure)
        {
            Log.Exception(failure); // a listener's fault is none of the file's
        }
    }
}
