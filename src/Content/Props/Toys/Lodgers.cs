namespace Content.Toys;

/// <summary>Toys in which somebody lives. At a tap the lodger jumps out, and thinks better of it.</summary>
public static class Lodgers
{
    /// <param name="high">How large the lodger is, and how far it jumps out.</param>
    public static Toy Houses(this Toy home, Picture lodger, SoundAsset voice, float high = 40)
    {
        Piece hider = home.Look.Put(lodger, 0, -4).High(high).Unmeasured().Hindmost();
        Switch peeking = home.Root.Switch().Moves(hider, 0, -(high + 16));
        home.Tapped.TurnsOn(peeking).Sounds(voice).Puffs(Puff.Confetti, 0, -60).After(1.4f).TurnsOff(peeking);
        return home;
    }
}
