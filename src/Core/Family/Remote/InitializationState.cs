namespace Framework.Core;

/// <summary>How far a file client has come with learning what its host publishes.</summary>
public enum InitializationState
{
    NotInitialized,
    NoInternet,
    Initializing,
    Initialized,
    Failed,
}
