using Content.Railway;
using Content.Toys;

namespace Content;

/// <summary>The round belt that brings the luggage, and the trolley at its chute, where somebody waits for a push.</summary>
internal static class StationBelt
{
    public static void AddLuggageBelt(this Stage room)
    {
        const float X = Station.LUGGAGE_HALL + 1040;
        const float Y = 650;

        Holder belt = room.AddLuggageCarousel(X, Y);
        Toy suitcase = belt.Toy(Bags.YellowSuitcase, -60, -122);
        Piece stowaway = suitcase.Look.Put(Icons.Penguin, 0, -10).High(78).Unmeasured().Hindmost();
        suitcase.Tapped.Peeks(stowaway, 0, -66).Sounds(Sounds.Mountain.Penguin);
        belt.Toy(Bags.CoralSuitcase, 110, -122).Inside.Clothing(Clothes.TopHat);
        belt.Toy(Bags.Backpack, -40, -64);
        belt.Toy(CuddlyToys.TeddyBear, 96, -64);
        room.AddLuggageTrolley(X + 500, Y + 12).Rider.Person(StationPeople.Liv);
    }
}
