namespace Framework.Core;

/// <summary>The state of the local copy of a file that a web host publishes.</summary>
public enum FileState
{
    None, // there is no copy
    Ready,
    Downloading,
    RequireUpdate, // there is a copy, but the host now publishes another version
}
