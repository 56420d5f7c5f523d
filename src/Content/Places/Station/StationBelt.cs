using Content.Railway;
using Content.Toys;

namespace Content;

/// <summary>
/// The round belt that brings the luggage to the metro station's second hall, and a trolley beside it on which a girl waits for a push.
/// </summary>
/// <remarks>Positions on the belt are pixels from its middle.</remarks>
internal static class StationBelt
{
    public static void AddLuggageBelt(this Stage room)
    {
        const float BELT_X = Station.LUGGAGE_HALL_X + 1040;
        const float BELT_Y = 650;

        Holder belt = room.AddLuggageCarousel(BELT_X, BELT_Y);

        // A penguin hides behind this suitcase, and looks over it at a tap.
        Toy suitcase = belt.AddToy(Bags.YellowSuitcase, -60, -122);
        Piece penguin = suitcase.Look.Put(Icons.Penguin, 0, -10).ScaledToHeight(78).IgnoredByFingers().MovedToBack();
        suitcase.Tapped.Peeks(penguin, 0, -66).Sounds(Sounds.Mountain.Penguin);

        belt.AddToy(Bags.CoralSuitcase, 110, -122).Inside.AddClothing(Clothes.TopHat);
        belt.AddToy(Bags.Backpack, -40, -64);
        belt.AddToy(CuddlyToys.TeddyBear, 96, -64);
        room.AddLuggageTrolley(BELT_X + 500, BELT_Y + 12).Rider.AddPerson(StationPeople.Liv);
    }
}
