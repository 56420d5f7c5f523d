namespace Support;

/// <summary>For writing down the bytes of a format.</summary>
public static class Hex
{
    /// <summary>Two digits a byte; spaces only group them for the reader.</summary>
    public static byte[] Bytes(string digits) => Convert.FromHexString(digits.Replace(" ", ""));
}
