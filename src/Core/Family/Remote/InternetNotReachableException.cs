namespace Framework.Core;

/// <summary>A file had to come from its host, and the device is offline.</summary>
public sealed class InternetNotReachableException : Exception
{
    public InternetNotReachableException()
    {
    }

    public InternetNotReachableException(string message) : base(message)
    {
    }
}
