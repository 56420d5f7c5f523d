namespace Framework.Core;

/// <summary>A download's progress in bytes; the total is what the host announced.</summary>
public delegate void ProgressDelegate(ulong progress, ulong total);

/// <summary>Processes a file, and answers the path of the result, which then takes the file's place.</summary>
public delegate Task<string> PreprocessDelegate(string path, CancellationToken cancellation);

/// <summary>Asks for one file. Clients may rewrite the key on its way to the host.</summary>
public sealed class GetFileParameters(string key)
{
    public string Key = key;
    public ProgressDelegate? ProgressCallback;
    public PreprocessDelegate? Preprocess; // for a freshly obtained file
    public bool OnlyIfPublished; // what the host has taken back is none, though there be a copy
}
