using Content.Puzzles;

namespace Content.Pirates;

/// <summary>Heaps of gold. A finger can take coins, three gems, and the crown on top. None of them runs out.</summary>
public static class GoldHeaps
{
    private const float SECONDS_TO_NEXT_CROWN = 30;

    private static readonly Asset<GameObject> _crown = Toy.Template("Crown from the gold",
        () => Toy.FromPicture(Icons.Crown, Stuff.Metal, height: 52).SoundsWhenTapped(Sounds.Magic.Sparkle).WornOnHair(width: 112));

    /// <summary>Adds the gold to a heap.</summary>
    /// <param name="crowned">The gold with the crown on it.</param>
    /// <param name="bare">The gold after the crown was taken.</param>
    /// <param name="crown">The middle of the painted crown, in pixels from the pivot of the heap.</param>
    /// <param name="red">The middle of the red gem, from the same pivot.</param>
    /// <param name="blue">The middle of the blue gem, from the same pivot.</param>
    /// <param name="green">The middle of the green gem, from the same pivot.</param>
    /// <returns>The moment at which a finger takes a coin.</returns>
    public static Moment AddGold(this Piece heap, Picture crowned, Picture bare, (float X, float Y) crown,
        (float X, float Y) red, (float X, float Y) blue, (float X, float Y) green)
    {
        Piece coins = heap.AddGroup("Coins");
        Piece crownedGold = coins.Put(crowned);
        Piece bareGold = coins.Put(bare);
        Moment coinTaken = coins.Dispenses(Coins.Template).Wobbles().Sounds(Sounds.Shop.Coins);
        AddGem("Red gem", red, Jewels.RedGem);
        AddGem("Blue gem", blue, Jewels.BlueGem);
        AddGem("Green gem", green, Jewels.GreenGem);

        Piece crownToTake = heap.AddGroup("Crown", crown.X, crown.Y).TouchArea(0, 0, width: 70, height: 50);
        Switch crownTaken = heap.AddSwitch().Hides(crownedGold).Hides(crownToTake).Shows(bareGold);
        crownTaken.TurnsOffAfter(SECONDS_TO_NEXT_CROWN).Puffs(Puff.Sparkles, crown.X, crown.Y);
        crownToTake.Dispenses(_crown).TurnsOn(crownTaken);
        return coinTaken;

        void AddGem(string name, (float X, float Y) position, Asset<GameObject> gem)
        {
            // Without a width and a height, the area is as small as a finger can touch.
            Piece touchArea = heap.AddGroup(name, position.X, position.Y).TouchArea(0, 0, width: 0, height: 0);
            touchArea.Dispenses(gem).Wobbles(coins);
        }
    }
}
