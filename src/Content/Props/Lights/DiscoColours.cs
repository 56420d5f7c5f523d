namespace Content.Lights;

/// <summary>The colours of lamps that are only there to be pretty.</summary>
internal static class DiscoColours
{
    /// <summary>
    /// The least time between two changes of colour, in seconds. Lamps that change faster can harm children who are sensitive to flashes.
    /// </summary>
    public const float MIN_CHANGE_SECONDS = 0.35f;

    /// <summary>Colours of about the same brightness, so that no change from one to another is a flash.</summary>
    public static readonly Color[] EquallyBright =
    [
        Color.Hex(0xff6f9f), Color.Hex(0xffc93c), Color.Hex(0x5fd6c4),
        Color.Hex(0xa58bff), Color.Hex(0xff9455), Color.Hex(0x6fb8ff),
    ];
}
