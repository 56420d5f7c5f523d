namespace Content;

/// <summary>Toys that somebody lives in.</summary>
public static class Lodgers
{
    private const float LOOKS_FOR = 1.4f; // seconds

    /// <summary>At each tap somebody looks out of the top, and ducks again.</summary>
    /// <param name="high">How large the lodger is, in pixels.</param>
    /// <param name="y">The lodger's foot inside.</param>
    public static Toy Lodges(this Toy toy, Picture lodger, SoundAsset voice, float high = 34, float y = -24)
    {
        Piece friend = toy.Look.Put(lodger, 0, y).High(high).Unmeasured().Hindmost();
        Switch peeking = toy.Root.Switch().Moves(friend, 0, -high - 10);
        toy.Tapped.TurnsOn(peeking).Sounds(voice).After(LOOKS_FOR).TurnsOff(peeking);
        return toy;
    }
}
