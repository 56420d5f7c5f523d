namespace Support;

/// <summary>Lets tests write down the bytes of a file format.</summary>
public static class Hex
{
    /// <summary>Converts hexadecimal digits into bytes. Each byte has two digits. Spaces don't matter.</summary>
    public static byte[] Bytes(string digits) => Convert.FromHexString(digits.Replace(" ", ""));
}
