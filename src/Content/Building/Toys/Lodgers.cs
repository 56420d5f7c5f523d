namespace Content;

/// <summary>Toys that somebody lives in.</summary>
public static class Lodgers
{
    private const float LOOKS_FOR = 1.4f; // seconds

    /// <summary>At each tap somebody jumps out of the top, and thinks better of it.</summary>
    /// <param name="high">How large the lodger is, in pixels.</param>
    /// <param name="y">The lodger's foot inside.</param>
    public static Toy Lodges(this Toy toy, Picture lodger, SoundAsset voice, float high = 40, float y = -4)
    {
        Piece friend = toy.Look.Put(lodger, 0, y).High(high).Unmeasured().Hindmost();
        Switch peeking = toy.Root.Switch().Moves(friend, 0, -high - 14);
        peeking.Lasts(LOOKS_FOR);
        toy.Tapped.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60);
        return toy;
    }
}
