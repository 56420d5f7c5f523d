using System.Security.Cryptography;
using System.Text;

namespace Framework.Ads;

/// <summary>
/// Helps to tell an advert network which device this is. None of the present networks asks, so the game doesn't use this.
/// </summary>
public static class AdsHelper
{
    public static string SystemDeviceUniqueIdentifier => Platform.Current.DeviceId;

    /// <summary>Returns the MD5 hash of a text, as 32 lowercase hexadecimal digits.</summary>
    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
