namespace Framework.Utility;

/// <summary>What tells this device from others.</summary>
public static class Utilities
{
    public static string GetDeviceUniqueIdentifier()
    {
        Debug.LogFramework("Device identifier asked for."); // never the id itself
        return Platform.Current.DeviceId;
    }
}
