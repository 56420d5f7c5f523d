namespace Content;

/// <summary>Toys that somebody lives in.</summary>
public static class Lodgers
{
    internal const float LOOKS_FOR = 3; // seconds, in which small hands reach it

    private const float SUNK = 10; // pixels of it that stay inside

    /// <summary>A wand is held over it.</summary>
    internal static readonly Asset<SocketTag> Magic = SocketTagValues.DefineTag("MAGIC");

    /// <summary>At each tap, and under a wand, somebody jumps out of the top, and thinks better of it unless a finger takes them.</summary>
    /// <param name="high">How large the lodger is, in pixels.</param>
    /// <param name="y">The lodger's foot inside.</param>
    public static Toy Lodges(this Toy toy, Picture lodger, SoundAsset voice, float high = 40, float y = -4)
    {
        Piece friend = toy.Look.Put(lodger, 0, y).High(high).Unmeasured().Hindmost();
        float outOfTheTop = Board.Pixels(toy.Outline.Max.Y) + y - SUNK;
        Switch peeking = toy.Root.Switch().Moves(friend, 0, -MathF.Max(high + 14, outOfTheTop));
        peeking.LetsOut(friend).Lasts(LOOKS_FOR);
        Moment wand = toy.Root.Feeler("Lodger", Board.Box(0, -30, 140, 140), Magic).Entered;
        foreach (Moment call in new Moment[] { toy.Tapped, wand }) call.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60);
        return toy;
    }
}
