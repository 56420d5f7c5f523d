namespace Content.Toys;

/// <summary>A present. A frog jumps out of it, and thinks better of it.</summary>
public static class FrogPresents
{
    public static void AddFrogPresent(this Surface top, float x)
    {
        Toy present = top.Toy(Icons.WrappedGift, Stuff.Paper, x, high: 66);
        Piece frog = present.Look.Put(Icons.Frog, 0, -4).High(40).Unmeasured().Hindmost();

        Switch peeking = present.Root.Switch().Moves(frog, 0, -56);
        present.Tapped.TurnsOn(peeking).Sounds(Sounds.Animal.Frog).Puffs(Puff.Confetti, 0, -60).After(1.4f).TurnsOff(peeking);
    }
}
