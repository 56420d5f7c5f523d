namespace Framework.Utility;

/// <summary>Identifies the device.</summary>
public static class Utilities
{
    /// <summary>Returns a text that no other device has.</summary>
    public static string GetDeviceUniqueIdentifier()
    {
        Debug.LogFramework("Device identifier asked for."); // the identifier itself is private, and must not be logged
        return Platform.Current.DeviceId;
    }
}
