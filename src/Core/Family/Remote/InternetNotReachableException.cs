namespace Framework.Core;

/// <summary>Is thrown when a file must be fetched from its web host while the device is offline.</summary>
public sealed class InternetNotReachableException : Exception
{
    public InternetNotReachableException()
    {
    }

    public InternetNotReachableException(string message) : base(message)
    {
    }
}
