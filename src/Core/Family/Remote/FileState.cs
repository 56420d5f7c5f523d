namespace Framework.Core;

/// <summary>The state of the local copy of a published file.</summary>
public enum FileState
{
    None,
    Ready,
    Downloading,
    RequireUpdate, // the host publishes another content
}
