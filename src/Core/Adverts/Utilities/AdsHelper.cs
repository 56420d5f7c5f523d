using System.Security.Cryptography;
using System.Text;

namespace Framework.Ads;

/// <summary>What networks ask about a device.</summary>
public static class AdsHelper
{
    private static string? _cachedDeviceUniqueIdentifier;

    public static string SystemDeviceUniqueIdentifier => _cachedDeviceUniqueIdentifier ??= Platform.Current.DeviceId;

    /// <summary>32 small hexadecimal digits.</summary>
    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    [WhenGameEnds]
    private static void Reset() => _cachedDeviceUniqueIdentifier = null;
}
