namespace Framework.Core;

/// <summary>Is told how far a download has come.</summary>
/// <param name="progress">How many bytes have arrived.</param>
/// <param name="total">How many bytes the host has announced. 0 if it has announced nothing.</param>
public delegate void ProgressDelegate(ulong progress, ulong total);

/// <summary>Changes a downloaded file before it is used, for example by unpacking it.</summary>
/// <returns>The path of the result. If this is another file, it replaces the downloaded one.</returns>
public delegate Task<string> PreprocessDelegate(string path, CancellationToken cancellation);

/// <summary>A request for one file of a web host. See <see cref="IFileClient.GetFileAsync"/>.</summary>
public sealed class GetFileParameters(string key)
{
    public string Key = key; // the file's path on the host; some clients put a folder before it
    public ProgressDelegate? ProgressCallback;
    public PreprocessDelegate? Preprocess; // is run once, just after the download

    /// <summary>If the host has stopped publishing the file, its local copy is deleted instead of used.</summary>
    public bool OnlyIfPublished;
}
