namespace Content;

/// <summary>Toys that somebody lives in.</summary>
public static class Lodgers
{
    private const float LOOKS_FOR = 1.4f, SUNK = 10; // seconds; pixels of it that stay inside

    /// <summary>A wand is held over it.</summary>
    internal static readonly Asset<SocketTag> Magic = SocketTagValues.DefineTag("MAGIC");

    /// <summary>At each tap, and under a wand, somebody jumps out of the top, and thinks better of it.</summary>
    /// <param name="high">How large the lodger is, in pixels.</param>
    /// <param name="y">The lodger's foot inside.</param>
    public static Toy Lodges(this Toy toy, Picture lodger, SoundAsset voice, float high = 40, float y = -4)
    {
        Piece friend = toy.Look.Put(lodger, 0, y).High(high).Unmeasured().Hindmost();
        float outOfTheTop = Board.Pixels(toy.Outline.Max.Y) + y - SUNK;
        Switch peeking = toy.Root.Switch().Moves(friend, 0, -MathF.Max(high + 14, outOfTheTop));
        peeking.Lasts(LOOKS_FOR);
        Moment wand = toy.Root.Feeler("Lodger", Board.Box(0, -30, 140, 140), Magic).Entered;
        foreach (Moment call in (Moment[])[toy.Tapped, wand]) call.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60);
        return toy;
    }
}
