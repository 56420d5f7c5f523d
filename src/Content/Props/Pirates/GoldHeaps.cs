using Content.Puzzles;

namespace Content.Pirates;

/// <summary>Heaps of gold with a crown on top and three gems in them, all of which can be taken.</summary>
public static class GoldHeaps
{
    private const float NEXT_CROWN_AFTER = 30; // seconds

    private static readonly Asset<GameObject> _crown = Toy.Template("Crown from the gold",
        () => Toy.Loose(Icons.Crown, Stuff.Metal, height: 52).Says(Sounds.Magic.Sparkle).WornOnHair(width: 112));

    /// <summary>Draws the gold: each touch gives a coin.</summary>
    /// <param name="crown">Its middle, as are those of the gems.</param>
    /// <returns>That touch.</returns>
    public static Moment AddGold(this Piece heap, Picture crowned, Picture without, (float X, float Y) crown,
        (float X, float Y) red, (float X, float Y) blue, (float X, float Y) green)
    {
        Piece coins = heap.Thing("Coins");
        Piece whole = coins.Put(crowned);
        Piece rest = coins.Put(without);
        Moment taken = coins.Dispenses(Coins.Template).Wobbles().Sounds(Sounds.Shop.Coins);
        Gives("Red gem", red, PirateChests.RedGem);
        Gives("Blue gem", blue, PirateChests.BlueGem);
        Gives("Green gem", green, PirateChests.GreenGem);

        Piece top = heap.Thing("Crown", crown.X, crown.Y).TouchArea(0, 0, 70, 50);
        Switch bare = heap.Switch().Hides(whole).Hides(top).Shows(rest);
        bare.Lasts(NEXT_CROWN_AFTER).Puffs(Puff.Sparkles, crown.X, crown.Y);
        top.Dispenses(_crown).TurnsOn(bare);
        return taken;

        void Gives(string name, (float X, float Y) at, Asset<GameObject> gem) =>
            heap.Thing(name, at.X, at.Y).TouchArea(0, 0, 0, 0).Dispenses(gem).Wobbles(coins);
    }
}
