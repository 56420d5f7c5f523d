namespace Content.Lights;

/// <summary>The colours of lamps that only mean to be pretty. All are about as bright, so that none of their changes flashes.</summary>
internal static class DiscoColours
{
    /// <summary>Seconds between two changes, at least: quicker ones are not good for all eyes.</summary>
    public const float CHANGE_SECONDS = 0.35f;

    public static readonly Color[] Bright =
    [
        Color.Hex(0xff6f9f), Color.Hex(0xffc93c), Color.Hex(0x5fd6c4),
        Color.Hex(0xa58bff), Color.Hex(0xff9455), Color.Hex(0x6fb8ff),
    ];
}
