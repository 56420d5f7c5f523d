namespace Framework.Core;

/// <summary>Whether an <see cref="IFileClient"/> knows which files its web host publishes.</summary>
public enum InitializationState
{
    NotInitialized, // the host wasn't asked yet
    NoInternet,
    Initializing, // the host was asked, and hasn't answered yet
    Initialized,
    Failed, // the host hasn't answered, or the answer was damaged
}
